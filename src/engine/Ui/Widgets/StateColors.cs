/*
 * Holds the tints to which a Selectable fades its graphic: Of picks the colour for a state and
 * scales it by Multiplier, while Fade is how long a change takes unless it is instant.
 */
namespace Zelk.Engine;

/// <summary>A tint for each state of a control.</summary>
public sealed record StateColors
{
    public Color Normal { get; set; } = Color.White;

    public Color Highlighted { get; set; } = new(1, 0.88f, 0.62f);

    public Color Pressed { get; set; } = new(0.75f, 0.62f, 0.42f);

    public Color Selected { get; set; } = new(1, 0.88f, 0.62f);

    public Color Disabled { get; set; } = new(0.6f, 0.6f, 0.6f, 0.5f);

    public float Multiplier { get; set; } = 1;

    /// <summary>Seconds of real time.</summary>
    public float Fade { get; set; } = 0.1f;

    public Color Of(FrameState state) => Plain(state) * Multiplier;

    /// <summary>
    /// Normal also serves any state without an arm of its own.
    /// </summary>
    Color Plain(FrameState state) => state switch
    {
        FrameState.Highlighted => Highlighted,
        FrameState.Pressed => Pressed,
        FrameState.Selected => Selected,
        FrameState.Disabled => Disabled,
        _ => Normal,
    };
}
