using static Zelk.ItemMenuHUD;

namespace Zelk;

/// <summary>A tap on a cell tells about its item and offers what can be done with it. Both stay until the next touch.</summary>
sealed partial class ItemInHand
{
    /// <summary>The cell that was tapped.</summary>
    InventorySlot? asked;

    bool touchedSince;

    public void Ask(InventorySlot slot)
    {
        if (!slot.HasItem())
            return;
        if (FindMenu(slot) != MenuType.Info)
            slot.OnMouseDown(false);
        hud.itemInfo.CanShow(true);
        ShowItemSlotInfo(slot, 0, 0, 0);
        // The menu lies to the right of the finger.
        if (slot.HasMenuOpen && hud.itemInfo.IsOnTheRight)
            ShowItemSlotInfo(slot, -(int)ItemInfoHUD.SizeOnScreen(RectNode.Of(hud.itemMenu.SceneObject)).X, 0, 0);
        (asked, touchedSince) = (slot, false);
    }

    void FollowTouch()
    {
        if (asked == null)
            return;
        var touches = Engine.Input.Touches.Count > 0;
        if (touches || !touchedSince)
        {
            touchedSince |= touches;
            return;
        }
        HideItemSlotInfo();
        if (asked.HasMenuOpen)
            asked.OnMouseUp(false);
        asked = null;
    }
}
