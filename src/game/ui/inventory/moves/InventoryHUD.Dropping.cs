/*
 * Moves items from cells into the current member's backpack or onto the ground. A drop first
 * checks that the cell still holds its item, then either moves the whole stack or goes through
 * Ask, whose answer may come much later. GetOneEntity takes the pieces out of the cell, and
 * PutInto joins them to a stack or adds them to the list and its panel. The screen is refreshed
 * after that, once both sides have changed.
 */
using System.Globalization;
using static Zelk.InventorySlot;

namespace Zelk;

// Into the backpack and onto the ground. A stack asks how many pieces shall go.
public sealed partial class InventoryHUD
{
    public void OnDropBackpack(InventorySlot slot) => DropToBackpack(slot, false);

    public void OnDropGround(InventorySlot slot)
    {
        DropToGround(slot, false);
        ApplySlots();
    }

    public void DropOnGround(InventorySlot slot) => OnDropGround(slot);

    /// <param name="prompt">The whole stack goes at once, whatever the member carries already.</param>
    public void DropToBackpack(InventorySlot slot, bool prompt)
    {
        if (slot.Location == LocationType.Backpack || !StillHolds(slot))
            return;
        var item = slot.Item!;
        if (prompt)
            DropToBackpackAll(slot);
        else
            Ask(slot, count =>
            {
                // Weighs only the pieces asked for, before anything is split off, so a refusal
                // leaves the stack whole.
                if (!CheckTeammateOverweight(PartOf(item, count)))
                    MoveToBackpack(slot, count);
            });
    }

    /// <summary>
    /// An empty cell gives a count of 0, for which GetOneEntity returns null and PutInto does
    /// nothing.
    /// </summary>
    public void DropToBackpackAll(InventorySlot slot) => MoveToBackpack(slot, slot.Item?.Count ?? 0);

    public void DropItemToBackpack(Item? item) => PutInto(CurrentCharacter.Character.Inventory, Backpack, item);

    /// <param name="promt">At once: the whole stack goes, and nobody is asked how many.</param>
    public void DropToGround(InventorySlot slot, bool promt)
    {
        if (slot.Location == LocationType.BackpackSecond || !StillHolds(slot))
            return;
        // Kept for the event below, because the cell may be empty by then.
        var item = slot.Item!;
        if (promt)
            DropToGroundAll(slot);
        else
            Ask(slot, count => MoveToGround(slot, count));
        SendItemEvent("drop_item", item, WhereThePlayerIs());
    }

    public void DropToGroundAll(InventorySlot slot) => MoveToGround(slot, slot.Item?.Count ?? 0);

    public void DropItemToGround(Item? item)
    {
        if (Pile.Goods is { } ground)
            PutInto(ground, Ground, item);
        else if (item is not null && !CurrentCharacter.DropItem(item))
            DropItemToBackpack(item);
    }

    static string WhereThePlayerIs()
    {
        var place = Game.World.PlayerCharacter!.Position;
        // The invariant culture keeps the decimal point a dot in every language, as in (12.3, 0.0,
        // -7.9).
        return string.Create(CultureInfo.InvariantCulture, $"({place.X:0.0}, {place.Y:0.0}, {place.Z:0.0})");
    }

    /// <summary>For questions of weight.</summary>
    static Item PartOf(Item item, int count) => count >= item.Count ? item : new Item { Prototype = item.Prototype, Count = count };

    /// <summary>Asks for a number of pieces, but not for a single one. By the time of the answer the item may be gone.</summary>
    void Ask(InventorySlot slot, Action<int> move)
    {
        var item = slot.Item!;
        // A single piece is answered with 1 at once, so the move may be over before Show returns.
        Game.World.HUD.moveItem.Show(item, true, item.Count, count =>
        {
            if (count > 0 && StillHolds(slot, item))
                move(count);
        }, null);
    }

    void MoveToBackpack(InventorySlot slot, int count)
    {
        // Must be read before the split lowers the count: for 8 out of 10 only 2 remain, and 8 < 2
        // would pass for a whole stack.
        var isPart = count < slot.Item?.Count;
        DropItemToBackpack(GetOneEntity(slot, count));
        if (isPart || slot.Location != LocationType.BackpackSecond)
            ApplySlots();
        else
            InvalidateInfo(false);
    }

    void MoveToGround(InventorySlot slot, int count)
    {
        DropItemToGround(GetOneEntity(slot, count));
        ApplySlots();
    }

    static void PutInto(Inventory inventory, BackpackHUD panel, Item? item)
    {
        // An item already in the list could be found as its own stack, and its count would be
        // doubled.
        if (item is null || inventory.ContainsByRef(item))
            return;
        if (item.Collectable && inventory.FindSameCollectable(item) is { } stack)
        {
            // A stack of 4 that gets 3 becomes 7; the item that came in is then no longer needed
            // and goes into no list.
            stack.Count += item.Count;
            inventory.InvalidateWeight();
            panel.Invalidate();
            return;
        }
        panel.AddSlot(item);
        inventory.Add(item, false);
    }
}
