using static Zelk.InventorySlot;

namespace Zelk;

// Time goes on while the screen is open: effects, scripts and burning fuses may take an item out of the player's hand.
public sealed partial class InventoryHUD
{
    /// <summary>Takes pieces out of a cell; all that there are, when that is fewer.</summary>
    public Item? GetOneEntity(InventorySlot slot, int count)
    {
        if (slot.Item is not { } item || count <= 0)
            return null;
        if (count < item.Count)
            return Split(slot, count);
        RemoveFrom(slot);
        return item;
    }

    /// <summary>The list that holds a cell's item; none for what is worn, held or being crafted.</summary>
    Inventory? InventoryOf(InventorySlot slot) => slot.Location switch
    {
        LocationType.Backpack => CurrentCharacter.Character.Inventory,
        LocationType.BackpackSecond => Pile.Goods,
        _ => null,
    };

    BackpackHUD? PanelOf(InventorySlot slot) => slot.Location switch
    {
        LocationType.Backpack => Backpack,
        LocationType.BackpackSecond => Ground,
        _ => null,
    };

    /// <summary>Whether the item is still where the cell shows it. If not, the lists are shown anew.</summary>
    bool StillHolds(InventorySlot slot) => slot.Item is { } item && StillHolds(slot, item);

    /// <param name="item">What the cell showed when the player began.</param>
    bool StillHolds(InventorySlot slot, Item item)
    {
        if (slot == null || !IsShown || !ReferenceEquals(slot.Item, item))
            return false;
        if (item.Count > 0 && IsThere(slot, item))
            return true;
        LoadInventory();
        if (Pile.Goods is { } ground)
            Ground.Show(ground);
        return false;
    }

    bool IsThere(InventorySlot slot, Item item)
    {
        var member = CurrentCharacter.Character;
        return slot.Location switch
        {
            LocationType.Backpack => member.Inventory.ContainsByRef(item),
            LocationType.BackpackSecond => Pile.Goods?.ContainsByRef(item) == true,
            LocationType.MainItem => ReferenceEquals(member.MainItem[0], item),
            LocationType.SecondItem => ReferenceEquals(member.MainItem[1], item),
            LocationType.RucksackItem => ReferenceEquals(member.Rucksack, item),
            LocationType.ArmorItem => ReferenceEquals(member.Armor, item),
            LocationType.CapItem => ReferenceEquals(member.Cap, item),
            LocationType.MaskItem => ReferenceEquals(member.Mask, item),
            _ => true,
        };
    }

    Item? Split(InventorySlot slot, int count)
    {
        var item = slot.Item!;
        if (item.Clone() is not { } part)
            return null;
        part.Count = count;
        item.Count -= count;
        InventoryOf(slot)?.InvalidateWeight();
        slot.Invalidate();
        return part;
    }

    void RemoveFrom(InventorySlot slot)
    {
        var panel = PanelOf(slot);
        if (panel == null)
        {
            slot.Setup(null, slot.Location);
            return;
        }
        InventoryOf(slot)?.Remove(slot.Item!);
        panel.RemoveSlot(slot);
    }

    static void SendItemEvent(string name, Item item, string? position = null)
    {
        var values = new Dictionary<string, object> { ["item_id"] = item.Prototype.Exists(out var proto) ? proto.Name : "" };
        if (position is not null)
            values["player_position"] = position;
        Game.World.SendAnalyticEvent(name, values, true, true, true);
    }
}
