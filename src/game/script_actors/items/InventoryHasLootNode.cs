namespace Zelk;

/// <summary>Is anything in the chest?</summary>
public sealed class InventoryHasLootNode : FindObjectNode
{
    public override void Start() => Done(ComponentOf(GetObject()) is ChestComponent { chest.Inventory.IsEmpty: false });
}
