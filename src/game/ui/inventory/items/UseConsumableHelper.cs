/*
 * Applies a consumable to a character and then settles what becomes of the cell, depending on
 * whether the prototype leaves waste and whether this was the last piece. The caller sets the
 * inventory, the character and the three callbacks before UseConsumable, since they are used
 * without null checks. Inventory changes are made here or by OnRemoveItem, while the other two
 * callbacks bring the screen up to date. Reset lets go of all five references.
 */
using static Zelk.InventorySlot;

namespace Zelk;

/// <summary>Uses up one piece out of a cell, and leaves what remains of it: the empty bottle, the tin.</summary>
public sealed class UseConsumableHelper
{
    public RemoveItem? OnRemoveItem;
    public AddSlotToHUD? OnAddToHUD;
    public InvalidateHUD? OnInvalidateHUD;

    /// <summary>Takes what remains.</summary>
    public Inventory? _inventory;

    /// <summary>Who eats, drinks or puts it on.</summary>
    public CharacterComponent? _characterComponent;

    public delegate void RemoveItem(InventorySlot slot);

    public delegate void AddSlotToHUD(Item item);

    public delegate void InvalidateHUD();

    /// <returns>Whether there was something to use. It may have been refused all the same.</returns>
    public bool UseConsumable(InventorySlot slot)
    {
        if (slot.Item is not Consumable { Prototype: var proto } consumable || proto == null)
            return false;
        // A refusal still returns true, but nothing is used up and no sound is played.
        if (!consumable.Apply(_characterComponent!, null))
            return true;
        Game.World.HUD.PlayRandomUISound(proto.useSounds);
        // Waste needs both an existing prototype and an entity that is an Item; failing either,
        // the callback alone deals with the cell.
        if (!proto.waste.Get().Exists(out var remains) || remains.CreateEntity() is not Item waste)
            OnRemoveItem!(slot);
        else if (consumable.Count > 1)
            LeaveBeside(slot, consumable, waste);
        else
            LeaveInPlace(slot, consumable, waste);
        return true;
    }

    public void Reset()
    {
        (OnRemoveItem, OnAddToHUD, OnInvalidateHUD) = (null, null, null);
        (_inventory, _characterComponent) = (null, null);
    }

    void LeaveBeside(InventorySlot slot, Item consumable, Item waste)
    {
        // More pieces remain, so the consumable keeps its cell and the waste needs a place of its
        // own: a stack of 3 becomes 2, and the waste joins its like or gets a new cell.
        consumable.Count--;
        slot.Invalidate();
        if (!JoinStack(waste))
        {
            _inventory!.Add(waste, false);
            OnAddToHUD!(waste);
        }
        OnInvalidateHUD!();
    }

    void LeaveInPlace(InventorySlot slot, Item consumable, Item waste)
    {
        if (slot.Location is LocationType.Backpack or LocationType.BackpackSecond or LocationType.BackpackTrade or LocationType.BackpackTradeSecond)
        {
            // Waste that joins a stack needs no cell, so this one is removed and must not be
            // filled below.
            if (JoinStack(waste))
            {
                OnRemoveItem!(slot);
                return;
            }
            // The waste takes over the entity component and the consumable's place in the list, so
            // list and cell show the same item.
            waste.EntityComponent = consumable.EntityComponent;
            _inventory!.Replace(consumable, waste);
            _inventory.InvalidateWeight();
        }
        else if (slot.Location is LocationType.MainItem or LocationType.SecondItem)
            _characterComponent!.Character.MainItem[slot.Location == LocationType.MainItem ? 0 : 1] = waste;
        slot.Item = waste;
        slot.Invalidate();
    }

    bool JoinStack(Item waste)
    {
        if (_inventory!.FindSameCollectable(waste) is not { } stack)
            return false;
        // Counts one piece, whatever count the waste has; the waste object itself goes into no
        // list.
        stack.Count++;
        _inventory.InvalidateWeight();
        return true;
    }
}
