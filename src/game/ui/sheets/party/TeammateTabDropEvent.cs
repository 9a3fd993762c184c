namespace Zelk;

/// <summary>An item was dropped on the tab of a party member.</summary>
public sealed class TeammateTabDropEvent : EventList<(InventorySlot Slot, int Index)>
{
    public void Add(Action<InventorySlot, int> handler) =>
        Add(drop => handler(drop.Slot, drop.Index), handler.Target as EngineObject);

    public void Raise(InventorySlot slot, int index) => Raise((slot, index));
}
