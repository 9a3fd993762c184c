namespace Zelk.Engine;

/// <summary>Something that happens to objects of the interface.</summary>
public class UiEvent
{
    /// <summary>The selected object, for selections and orders from keys.</summary>
    public SceneObject? Selected { get; set; }

    /// <summary>Set by a handler that wants nobody else to act on the event.</summary>
    public bool Used { get; set; }

    public void Use() => Used = true;
}
