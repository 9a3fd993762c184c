namespace Zelk;

public sealed partial class Inventory
{
    public enum SortMode
    {
        Weapon,
        Ammo,
        Consumable,
        Uniform,
        Weight,
        Item,
        Memo,
    }

    /// <summary>The class that a mode puts first; none for the weight.</summary>
    public static string GetSortTypeName(SortMode mode) => mode switch
    {
        SortMode.Weapon => nameof(Weapon),
        SortMode.Ammo => nameof(Ammo),
        SortMode.Consumable => nameof(Consumable),
        SortMode.Uniform => nameof(Uniform),
        SortMode.Item => nameof(Item),
        SortMode.Memo => nameof(Memo),
        _ => "",
    };

    /// <summary>One kind first, or the heaviest; all else keeps its order.</summary>
    public void Sort(SortMode sort)
    {
        var name = GetSortTypeName(sort);
        _items = name.Length == 0
            ? [.. _items.OrderByDescending(x => x.TotalWeight)]
            : [.. _items.Where(x => x.GetType().Name == name), .. _items.Where(x => x.GetType().Name != name)];
    }
}
