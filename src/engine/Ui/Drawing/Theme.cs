namespace Zelk.Engine;

/// <summary>The interface's colours and measures, in one file for whoever wants to change them.</summary>
public sealed class Theme : DataAsset
{
    static readonly FrameLook Plain = new();

    public Color Text { get; set; } = Color.Hex("#ebe3ca");

    public Color QuietText { get; set; } = Color.Hex("#bdb499");

    public Color Active { get; set; } = Color.Hex("#f0a83c");

    public Color Edge { get; set; } = Color.Hex("#cfc6a8");

    public Color Closed { get; set; } = Color.Hex("#8f8a72");

    /// <summary>Seconds in which controls change their look.</summary>
    public float StateTime { get; set; } = 0.1f;

    /// <summary>Units by which a pressed button sinks.</summary>
    public float PressedSinks { get; set; } = 1;

    public Dictionary<string, FrameLook> Frames { get; set; } = [];

    /// <summary>Fills of bars by name, the upper colour first.</summary>
    public Dictionary<string, Gradient> Bars { get; set; } = [];

    /// <summary>Colours that texts ask for, and what is readable on these plates in their place.</summary>
    public Dictionary<string, Color> Inks { get; set; } = [];

    public Color Ink(ReadOnlySpan<char> asked, Color plain) =>
        Inks.Count == 0 ? plain : Inks.GetValueOrDefault(asked.ToString().ToLowerInvariant(), plain);

    public FrameLook Frame(string style) => Frames.GetValueOrDefault(style, Plain);
}
