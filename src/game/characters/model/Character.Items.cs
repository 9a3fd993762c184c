namespace Zelk;

public sealed partial class Character
{
    readonly Item?[] _items = new Item?[6];

    public Inventory Inventory { get; }

    /// <summary>What the hands hold; <see cref="MainItemIndex"/> tells which of them acts.</summary>
    public Item?[] MainItem { get; private set; } = new Item?[2];

    public int MainItemIndex { get; set; }

    public Uniform? Rucksack { get; set; }

    public Uniform? Cap { get; set; }

    public Uniform? Armor { get; set; }

    public Uniform? Mask { get; set; }

    /// <summary>The night-vision device is switched on.</summary>
    public bool IsPnvOn { get; set; }

    public Consumable? Consumable => MainItem[MainItemIndex] as Consumable;

    public bool HasConsumable => Consumable is not null;

    public bool HasShield => (Rucksack?.Prototype).Exists(out var proto) && proto.HasPerk(UniformPerk.Shield);

    /// <summary>Grams in hands and on the body. Who has learned it carries a shield as if it weighed nothing.</summary>
    public int SlotsWeight
    {
        get
        {
            var weight = 0;
            foreach (var item in UpdateItems())
                weight += item?.TotalWeight ?? 0;
            return HasShield && HasPerk(CharacterStats.Perk.SP_MeleeShieldArmor) ? weight - Rucksack!.TotalWeight : weight;
        }
    }

    public int TotalWeight => Inventory.TotalWeight + SlotsWeight;

    public int GetItemsCost()
    {
        var cost = Inventory.GetCost();
        foreach (var item in UpdateItems())
            cost += item?.GetCost() ?? 0;
        return cost;
    }

    /// <summary>All that is held and worn, always in the same array.</summary>
    public Item?[] UpdateItems()
    {
        _items[0] = MainItem[0];
        _items[1] = MainItem[1];
        _items[2] = Cap;
        _items[3] = Armor;
        _items[4] = Mask;
        _items[5] = Rucksack;
        return _items;
    }

    public void RemoveMainItem() => MainItem[MainItemIndex] = null;

    /// <summary>Empties the hand that holds this very item, if one does.</summary>
    public bool LetGo(Item item)
    {
        var hand = Array.IndexOf(MainItem, item);
        if (hand >= 0)
            MainItem[hand] = null;
        return hand >= 0;
    }

    public bool HasUniformPerk(UniformPerk perk) => Has(Cap, perk) || Has(Armor, perk) || Has(Mask, perk) || Has(Rucksack, perk);

    public bool HasItemInHand(ItemProto proto) => MainItem[MainItemIndex] is { } item && item.Prototype == proto;

    public bool HasItem(Item item) => Holds(MainItem[0], item) || Holds(MainItem[1], item) || Holds(Mask, item) || Inventory.Has(item);

    public bool HasItemByProto(ItemProto proto) =>
        MainItem[0]?.Prototype == proto || MainItem[1]?.Prototype == proto || Inventory.FindSame(proto) is not null;

    public bool HasItemByName(string name) => IsNamed(MainItem[0], name) || IsNamed(MainItem[1], name) || Inventory.FindByName(name) is not null;

    public bool HasItemWithWeaponPerkItem(WeaponPerk perk) =>
        HasWeaponPerk(MainItem[0], perk) || HasWeaponPerk(MainItem[1], perk) || Inventory.GetItems().Exists(x => HasWeaponPerk(x, perk));

    /// <summary>Carried items of a kind first, then those held and worn.</summary>
    public T[] FindItemByType<T>() where T : Item => [.. Inventory.GetItems().OfType<T>(), .. UpdateItems().OfType<T>()];

    /// <summary>Takes this very item, or as many pieces of its kind from hands, mask or pockets.</summary>
    public bool RemoveItem(Item target)
    {
        if (Inventory.ContainsByRef(target))
            return Inventory.Remove(target);
        for (var i = 0; i < MainItem.Length; i++)
        {
            if (!Holds(MainItem[i], target))
                continue;
            MainItem[i]!.Count -= target.Count;
            if (MainItem[i]!.Count == 0)
                MainItem[i] = null;
            return true;
        }
        if (!Holds(Mask, target))
            return Inventory.RemoveSame(target);
        Mask = null;
        return true;
    }

    /// <summary>Empties hands and slots, not the pockets.</summary>
    public void Reset()
    {
        MainItem = new Item?[2];
        Rucksack = Cap = Armor = Mask = null;
    }

    static bool Has(Uniform? uniform, UniformPerk perk) => (uniform?.Prototype).Exists(out var proto) && proto.HasPerk(perk);

    static bool Holds(Item? slot, Item wanted) => slot is not null && slot.Prototype == wanted.Prototype && slot.Count >= wanted.Count;

    static bool IsNamed(Item? item, string name) => (item?.Prototype).Exists(out var proto) && proto.Name == name;

    static bool HasWeaponPerk(Item? item, WeaponPerk perk) =>
        ((item as Weapon)?.Prototype).Exists(out var proto) && proto.HasPerk(perk);
}
