namespace Zelk;

/// <summary>Begins at the first of several controls that is there.</summary>
public sealed class MultiSelectableScript : WindowSelection
{
    Selectable[] elements = [];

    protected override Selectable? GetElement()
    {
        foreach (var element in elements)
            if (element != null && element.IsActive)
                return element;
        return null;
    }
}
