namespace Zelk;

public partial class BackpackHUD
{
    /// <summary>The kinds of items that are seen; all when there are none.</summary>
    readonly HashSet<string> _filters = [];

    /// <summary>Switches one kind on or off. Cells that an earlier filter hid stay hidden, so show the grid anew before.</summary>
    public void FilterItemsByTypeName(string typeName)
    {
        if (!_filters.Remove(typeName) && typeName.Length > 0)
            _filters.Add(typeName);
        var all = _filters.Count == 0 || typeName.Length == 0;
        foreach (var slot in GetAllSlots())
            slot.SceneObject.SetActive(all || (slot.Item is { } item && _filters.Contains(item.GetType().Name)));
        InvalidateSizeBound();
    }

    public bool IsFiltered => _filters.Count > 0;

    public bool HasFilter(string typeName) => _filters.Contains(typeName);

    public void ResetFilters()
    {
        _filters.Clear();
        FilterItemsByTypeName("");
    }
}
