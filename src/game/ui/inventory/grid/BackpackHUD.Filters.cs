namespace Zelk;

public partial class BackpackHUD
{
    /// <summary>The kinds of items that are seen; all when there are none.</summary>
    readonly HashSet<string> _filters = [];

    /// <summary>Switches one kind on or off. Without a name everything is seen, until the next kind is switched.</summary>
    public void FilterItemsByTypeName(string typeName)
    {
        if (!_filters.Remove(typeName) && typeName.Length > 0)
            _filters.Add(typeName);
        ApplyFilters(all: typeName.Length == 0);
    }

    public bool IsFiltered => _filters.Count > 0;

    public bool HasFilter(string typeName) => _filters.Contains(typeName);

    public void ResetFilters()
    {
        _filters.Clear();
        FilterItemsByTypeName("");
    }

    /// <summary>For cells that were made anew.</summary>
    internal void ApplyFilters(bool all = false)
    {
        foreach (var slot in SceneObject.GetAllInChildren<InventorySlot>(inactiveToo: true))
            slot.SceneObject.SetActive(all || _filters.Count == 0 || (slot.Item is { } item && _filters.Contains(item.GetType().Name)));
        InvalidateSizeBound();
    }
}
