namespace Zelk.Engine;

/// <summary>A call that a clip makes at a moment: a method, by name, of a component beside the animator.</summary>
public sealed class ClipEvent
{
    /// <summary>Seconds from the clip's start.</summary>
    public float Time { get; set; }

    /// <summary>The method takes nothing, one of the values below, or the whole event.</summary>
    public string Call { get; set; } = "";

    /// <summary>Also for methods that take a flag or an enumeration.</summary>
    public int Int { get; set; }

    public float Float { get; set; }

    public string Text { get; set; } = "";

    /// <summary>Any asset, such as a template to make.</summary>
    public EngineObject? Object { get; set; }
}
