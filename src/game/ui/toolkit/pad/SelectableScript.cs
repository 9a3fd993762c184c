namespace Zelk;

/// <summary>Begins at one control, or at the first one of the window.</summary>
public sealed class SelectableScript : WindowSelection
{
    Selectable? element;

    protected override Selectable? GetElement() => element;
}
