/*
 * Turns the party's side of the trading screen to another member, and hands items to a member when
 * they are dropped on that member's tab. A drop first asks for the amount; the answer comes later
 * and runs HandOver, which checks screen, slot and item again because they may have changed
 * meanwhile.
 */
namespace Zelk;

public sealed partial class BarterHUD
{
    /// <summary>The members of the party, to trade for and to hand things to.</summary>
    TeammateTabsBaseHUD? teammateTabMob;

    /// <summary>Another member steps up. What lies on the table stays there.</summary>
    public override void InvalidateCharacter()
    {
        if (!IsShown)
            return;
        // Whoever shares with the player can't stand on both sides.
        if (CurrentCharacter.Character.Inventory == _rightInventory)
            CharacterSelectorHUD.Reset();
        _leftInventory = CurrentCharacter.Character.Inventory;
        _leftInventory.InvalidateWeight();
        ShowBackpackWithCost(LeftBackpack, _leftInventory);
        Game.World.slotSelector.SelectFirstItem(true);
    }

    /// <summary>Hands something of the party's to another member.</summary>
    public void OnTeammateTabItemDrop(InventorySlot slot, int characterIndex)
    {
        var isOurs = slot.Location is InventorySlot.LocationType.Backpack or InventorySlot.LocationType.BackpackTrade;
        if (!IsShown || !isOurs || characterIndex == CharacterSelectorHUD.GetCharacterIndex() || slot.Item is not { } item || State is not { } state)
            return;
        Hud.moveItem.Show(item, true, item.Count, count => HandOver(slot, count, characterIndex, state), null);
    }

    internal void SetPartyTitle(string key)
    {
        if (teammateTabMob != null)
            teammateTabMob.SetTitle(key);
    }

    void HandOver(InventorySlot slot, int count, int characterIndex, BarterPocketState state)
    {
        // The state is asked last, as asking has consequences: in pocket mode a thief may be
        // caught, which closes the screen and gives false.
        if (!IsShown || slot == null || slot.Item is not { } item || count <= 0 || !state.onTeammateTabItemDrop(slot, _data, this))
            return;
        var from = GetInventoryBySlot(slot)!;
        var receiver = CharacterSelectorHUD.GetCharacterByIndex(characterIndex);
        // Of a stack of 10, a count of 3 moves a clone with 3 and leaves 7; a count of 10 or more
        // moves the item itself.
        var isWhole = count >= item.Count;
        var moved = isWhole ? item : item.Clone();
        if (receiver == null || moved is null || !from.ContainsByRef(item))
            return;
        moved.Count = isWhole ? item.Count : count;
        // Comes before anything is removed, so that a refusal leaves the stack as it was.
        if (CheckTeammateOverweight(moved, characterIndex))
            return;
        var backpack = GetBackpackBySlot(slot);
        if (isWhole)
        {
            from.Remove(item);
            backpack.RemoveSlot(slot);
        }
        else
        {
            item.Count -= count;
            // In a trade the cost shown is that of the whole stack, so a smaller stack needs a new
            // one.
            state.invalidateCostSlot(slot, _data);
        }
        var inventory = receiver.Character.Inventory;
        inventory.OwnerName = receiver.Name;
        Give(moved, inventory);
        from.InvalidateWeight();
        backpack.Invalidate();
        state.invalidateCost(_data, this);
        Game.World.gameEvents.OnTakeItem(inventory.OwnerName, moved);
    }
}
