using static Zelk.InputManager;

namespace Zelk;

/// <summary>
/// A gamepad in front of items: it goes from cell to cell, A puts an item where it fits, X held asks what else can be
/// done, Y drops it, and the right stick's button gives it to the second hand.
/// </summary>
sealed partial class ItemInHand
{
    void FollowPad()
    {
        if (InputManager.InputType == InputType.KeyMouse || !(Bag.IsShown || Trade.IsShown) || hud.moveItem.IsShown || hud.Memo.IsShown || hud.HasWaitState)
            return;
        var slot = Selector.GetSelected();
        if (slot == null)
            return;
        if (slot.HasMenuOpen)
            FollowPadInMenu(slot);
        else if (Pushes(GamepadAxis.DPadX, GamepadAxis.LeftStickX, true))
            Selector.SelectRight(slot);
        else if (Pushes(GamepadAxis.DPadX, GamepadAxis.LeftStickX, false))
            Selector.SelectLeft(slot);
        else if (Pushes(GamepadAxis.DPadY, GamepadAxis.LeftStickY, true))
            Selector.SelectUp(slot);
        else if (Pushes(GamepadAxis.DPadY, GamepadAxis.LeftStickY, false))
            Selector.SelectDown(slot);
        else if (slot.HasItem())
            ActByPad(slot);
    }

    void ActByPad(InventorySlot slot)
    {
        if (GetKeyUp(GamepadAction.A))
            DoConsoleAction(slot);
        else if (GetKeyDown(GamepadAction.X))
            slot.OnMouseDown(false);
        else if (GetKeyUp(GamepadAction.Y))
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
