/*
 * Passes dragging, highlighting, item menus and console actions on to InHand, which keeps track of
 * the item being handled. Only the notice of a newly gained item is worked out here, as a log
 * message followed by a sound.
 */
namespace Zelk;

// Doors to what the player does with items.
public sealed partial class PlayerHUD
{
    /// <summary>A copy that follows the pointer, above all screens.</summary>
    InventorySlot? _dragSlot;

    /// <summary>Keeps the pointer from everything else meanwhile.</summary>
    Graphic? _inputBlocker;

    public bool ItemDragging => InHand.IsDragging;

    /// <summary>
    /// Without a setter it can only be assigned during construction, so the forwarding members
    /// below reach the same object for as long as the HUD lives.
    /// </summary>
    internal ItemInHand InHand { get; }

    public void BeginItemDrag(InventorySlot slot) => InHand.BeginItemDrag(slot);

    /// <inheritdoc cref="ItemInHand.EndItemDrag"/>
    public bool EndItemDrag(InventorySlot slot) => InHand.EndItemDrag(slot);

    public void HighlightSlotForItem(InventorySlot slot) => InHand.HighlightSlotForItem(slot);

    public void StopHighlightSlot() => InHand.StopHighlightSlot();

    public void HighlightMainSlots() => InHand.HighlightMainSlots();

    public void HighlightAvatar() => InHand.HighlightAvatar();

    public void DoConsoleAction(InventorySlot slot) => InHand.DoConsoleAction(slot);

    public void DoConsoleToGround(InventorySlot slot) => InHand.DoConsoleToGround(slot);

    public void DoConsoleEquip(InventorySlot slot, bool secondary) => InHand.DoConsoleEquip(slot, secondary);

    public void BeginItemMenu(InventorySlot slot) => InHand.BeginItemMenu(slot);

    public void EndItemMenu(InventorySlot slot) => InHand.EndItemMenu(slot);

    public void UseSlotItem(InventorySlot slot) => InHand.UseSlotItem(slot);

    public void ShowItemSlotInfo(InventorySlot slot, int offsetX, int offsetY, float duration) => InHand.ShowItemSlotInfo(slot, offsetX, offsetY, duration);

    public void ShowItemInfo(Component component, Item? item, int offsetX, int offsetY) => InHand.ShowItemInfo(component, item, offsetX, offsetY);

    public void HideItemSlotInfo() => InHand.HideItemSlotInfo();

    public void NotifyPlayerItemAdded(Item item)
    {
        // An item without a prototype still gets its message, only with an empty caption.
        var caption = item.Prototype.Exists(out var proto) ? proto.Caption : "";
        if (item.Count < 2)
            Game.World.Msg(true, "notification.you.item.add", caption);
        else
            Game.World.Msg(true, "notification.you.item.adds", caption, item.Count);
        // The clip comes from this instance's m_Sounds, but it is played through the HUD that
        // Game.World holds at that moment. One sound is heard per call, however large the stack: a
        // Count of 5 logs the plural message with the number 5, a Count of 1 the singular one
        // without a number.
        Game.World.HUD.PlayUISound(m_Sounds.addItem);
    }
}
