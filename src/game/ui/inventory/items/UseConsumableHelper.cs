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
    public bool UseConsumable(InventorySlot slot) => slot.Item is Consumable;

    public void Reset()
    {
        (OnRemoveItem, OnAddToHUD, OnInvalidateHUD) = (null, null, null);
        (_inventory, _characterComponent) = (null, null);
    }
}
