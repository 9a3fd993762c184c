/*
 * Moves the whole content of a container, found by name or else this node's own object, into the
 * bag of the character found. A container that is itself a character is refused, and an empty one
 * ends the step.
 */
namespace Zelk;

/// <summary>Somebody takes all that is in a thing or a chest.</summary>
public sealed class CharacterTakeLootNode : FindObjectNode
{
    string inventoryObject = "";

    public override void Start()
    {
        var container = inventoryObject.Length == 0 ? gameObject : FindActive(inventoryObject);
        if (container == null || TryGetCharacter(container, out _) || !TryGetCharacter(out var taker))
            return;
        if (Inventories.Of(container) is not { IsEmpty: false } goods)
            return;
        if (taker.IsPlayer)
            Game.World.HUD.NotifyInventoryUpdate();
        // Copied before the container is cleared, so the loop still has what to hand over.
        var items = goods.GetItems().ToArray();
        goods.Clear();
        foreach (var item in items)
            taker.Character.Inventory.Add(item, false);
    }

    protected override void Keys(NodeKeys keys)
    {
        keys.Text("inventoryObject", ref inventoryObject, always: true);
        base.Keys(keys);
    }
}
