namespace Zelk;

/// <summary>What a gamepad does with the selected item, without a drag.</summary>
public sealed partial class PlayerHUD
{
    /// <summary>Moves the item to where it fits best.</summary>
    public void DoConsoleAction(InventorySlot slot)
    {
    }

    public void DoConsoleToGround(InventorySlot slot)
    {
    }

    /// <param name="secondary">Into the second hand.</param>
    public void DoConsoleEquip(InventorySlot slot, bool secondary)
    {
    }
}
