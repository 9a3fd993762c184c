namespace Zelk.Engine;

/// <summary>A kind of frame in the theme: its outline, and how it looks in each state.</summary>
public sealed class FrameLook
{
    /// <summary>The corners cut off at the upper left and the lower right; 0 rounds them too.</summary>
    public float Cut { get; set; } = 6;

    public float Round { get; set; } = 3;

    /// <summary>Short upright lines in the middle, to show that a knob can be gripped.</summary>
    public int Grips { get; set; }

    /// <summary>A plate that holds others: an uneven bright edge and a deep shadow.</summary>
    public bool Plate { get; set; }

    /// <summary>A plate with chips and scratches.</summary>
    public bool Worn { get; set; }

    /// <summary>The other states fall back to this one.</summary>
    public StateLook Normal { get; set; } = new();

    public StateLook? Highlighted { get; set; }

    public StateLook? Pressed { get; set; }

    public StateLook? Selected { get; set; }

    public StateLook? Disabled { get; set; }

    public StateLook? Accepts { get; set; }

    public StateLook? Refuses { get; set; }

    public StateLook? Empty { get; set; }

    public StateLook this[FrameState state] => state switch
    {
        FrameState.Highlighted => Highlighted,
        FrameState.Pressed => Pressed ?? Highlighted,
        FrameState.Selected => Selected,
        FrameState.Disabled => Disabled,
        FrameState.Accepts => Accepts,
        FrameState.Refuses => Refuses,
        FrameState.Empty => Empty ?? Disabled,
        _ => Normal,
    } ?? Normal;
}
