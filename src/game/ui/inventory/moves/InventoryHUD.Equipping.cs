using static Zelk.InventorySlot;

namespace Zelk;

// What happens to an item that is dropped on a cell of the person.
public sealed partial class InventoryHUD
{
    public void OnDropMainItem(InventorySlot slot) => Hold(MainItem, slot);

    public void OnDropSecondItem(InventorySlot slot) => Hold(SecondItem, slot);

    public void OnDropRucksackItem(InventorySlot slot) => Wear(RucksackItem, slot, UniformType.Backpack);

    public void OnDropArmorItem(InventorySlot slot) => Wear(ArmorItem, slot, UniformType.Armor);

    public void OnDropCapItem(InventorySlot slot) => Wear(CapItem, slot, UniformType.Cap);

    public void OnDropMaskItem(InventorySlot slot) => Wear(MaskItem, slot, UniformType.Mask);

    /// <summary>Moves the item of one cell onto another cell.</summary>
    /// <param name="all">The whole stack, not one piece.</param>
    public void DoDropSlotItem(InventorySlot ownSlot, InventorySlot slot, bool all)
    {
        if (ownSlot == slot || !StillHolds(slot))
            return;
        if (!TryReloadWeapon(slot, ownSlot))
            Place(ownSlot, slot, all);
        ownSlot.InvalidateInfo();
        ApplySlots();
    }

    /// <summary>Exchanges two cells' items, if each fits its new place. Inventories are the caller's matter.</summary>
    public void SwapSlot(InventorySlot slotA, InventorySlot slotB)
    {
        var (a, b) = (slotA.Item, slotB.Item);
        if ((a is null && b is null) || !Fits(b, slotA.Location) || !Fits(a, slotB.Location))
            return;
        slotA.Setup(b, slotA.Location);
        slotB.Setup(a, slotB.Location);
    }

    void Hold(InventoryDropZone hand, InventorySlot slot)
    {
        var item = slot.Item;
        if (hand.Cell == slot || CheckTeammateOverweight(item) || item is Uniform || !CheckWeaponFit(item))
            return;
        DoDropSlotItem(hand.Cell!, slot, item is not Weapon { Prototype: var proto } || (proto != null && proto.Stack));
    }

    void Wear(InventoryDropZone place, InventorySlot slot, UniformType type)
    {
        if (place.Cell == slot || CheckTeammateOverweight(slot.Item) || slot.Item is not Uniform uniform || !CheckUniformFit(uniform, type))
            return;
        DoDropSlotItem(place.Cell!, slot, false);
        Game.World.HUD.PlayUISound(uniform.Prototype!.soundFit.Get());
    }

    void Place(InventorySlot ownSlot, InventorySlot slot, bool all)
    {
        var item = slot.Item!;
        SendItemEvent("item_equip", item);
        var source = InventoryOf(slot);
        if (source is null)
        {
            SwapSlot(ownSlot, slot);
            return;
        }
        if (ownSlot.Item is { } own && IsExchange(own, item, source, all))
            Exchange(ownSlot, slot, source);
        else
            Take(ownSlot, slot, all);
    }

    /// <summary>Otherwise the old item goes back first: onto a stack of its kind, or because only a piece replaces it.</summary>
    static bool IsExchange(Item own, Item item, Inventory source, bool all) =>
        (all || item.Count == 1)
        && own.Prototype != item.Prototype
        && !(own.Collectable && source.FindSameCollectable(own) is not null);

    /// <summary>The old item takes the new one's place in the list.</summary>
    void Exchange(InventorySlot ownSlot, InventorySlot slot, Inventory source)
    {
        var (own, item) = (ownSlot.Item!, slot.Item!);
        if (CheckTeammateOverweight(own) || !Fits(item, ownSlot.Location))
            return;
        source.Swap(item, own);
        SwapSlot(ownSlot, slot);
    }

    void Take(InventorySlot ownSlot, InventorySlot slot, bool all)
    {
        if (ownSlot.HasItem())
        {
            if (slot.Location == LocationType.Backpack)
                DropToBackpack(ownSlot, true);
            else
                DropToGround(ownSlot, true);
        }
        // The old item may have joined this very stack.
        ownSlot.Setup(GetOneEntity(slot, all ? slot.Item!.Count : 1), ownSlot.Location);
    }
}
