/*
 * Hands pieces from a cell of the current member or the ground to another party member. The
 * receiver is looked up only when the question is answered, and the pieces leave the cell only
 * after the weight check.
 */
namespace Zelk;

public sealed partial class InventoryHUD
{
    /// <summary>Gives an item to the party member on whose tab it was dropped.</summary>
    public void OnTeammateTabItemDrop(InventorySlot slot, int characterIndex)
    {
        if (characterIndex == CharacterSelectorHUD.GetCharacterIndex() || !StillHolds(slot))
            return;
        var item = slot.Item!;
        Ask(slot, count =>
        {
            var receiver = CharacterSelectorHUD.GetCharacterByIndex(characterIndex);
            // GetOneEntity stands last because it changes the cell: a missing receiver or too much
            // weight must end the move before it.
            if (receiver == null || CheckTeammateOverweight(PartOf(item, count), characterIndex) || GetOneEntity(slot, count) is not { } given)
                return;
            var pocket = receiver.Character.Inventory;
            pocket.OwnerName = receiver.Name;
            pocket.Add(given, false);
            if (InventoryOf(slot) is null)
                ApplySlots();
            else
                InvalidateInfo(false);
            Game.World.gameEvents.OnTakeItem(pocket.OwnerName, given);
        });
    }
}
