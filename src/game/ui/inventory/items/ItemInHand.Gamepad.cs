using static Zelk.InputManager;

namespace Zelk;

/// <summary>
/// A gamepad at an item: A puts it where it fits, X held asks what else can be done, Y drops it, and the right stick's
/// button gives it to the second hand.
/// </summary>
sealed partial class ItemInHand
{
    /// <summary>The cell that was selected a frame ago.</summary>
    InventorySlot? selectedBefore;

    /// <summary>A button may have brought the selection here, and is let go only now.</summary>
    InventorySlot? pressedAt;

    void FollowPad()
    {
        if (InputManager.InputType == InputType.KeyMouse || !(Bag.IsShown || Trade.IsShown) || hud.moveItem.IsShown || hud.Memo.IsShown || hud.HasWaitState)
        {
            selectedBefore = pressedAt = null;
            return;
        }
        var slot = Selector.GetSelected();
        if (GetKeyDown(GamepadAction.A) || GetKeyDown(GamepadAction.Y))
            pressedAt = slot == selectedBefore ? slot : null;
        selectedBefore = slot;
        if (slot == null)
            return;
        if (slot.HasMenuOpen)
            FollowPadInMenu(slot);
        else if (slot.HasItem())
            ActByPad(slot);
    }

    void ActByPad(InventorySlot slot)
    {
        if (GetKeyUp(GamepadAction.A) && pressedAt == slot)
            DoConsoleAction(slot);
        else if (GetKeyDown(GamepadAction.X))
            slot.OnMouseDown(false);
        else if (GetKeyUp(GamepadAction.Y) && pressedAt == slot)
            DoConsoleToGround(slot);
        else if (GetKeyUp(GamepadAction.RStickClick))
            DoConsoleEquip(slot, true);
    }

    void FollowPadInMenu(InventorySlot slot)
    {
        if (Pushes(GamepadAxis.DPadY, GamepadAxis.LeftStickY, false))
            hud.itemMenu.ChooseNext(1);
        else if (Pushes(GamepadAxis.DPadY, GamepadAxis.LeftStickY, true))
            hud.itemMenu.ChooseNext(-1);
        if (!GetKey(GamepadAction.X))
            slot.OnMouseUp(false);
    }

    static bool Pushes(GamepadAxis cross, GamepadAxis stick, bool positive) => GetAxisDown(cross, positive) | GetAxisDown(stick, positive);
}
