namespace Zelk.Engine;

/// <summary>A call that a clip makes at a moment: a method, by name, of a component beside the animator.</summary>
public sealed class ClipEvent
{
    /// <summary>Seconds from the clip's start.</summary>
    public float Time { get; set; }

    public string Call { get; set; } = "";

    public int Int { get; set; }

    public float Float { get; set; }

    public string Text { get; set; } = "";
}
