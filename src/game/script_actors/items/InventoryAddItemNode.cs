/*
 * Puts a clone of the configured item into the bag of the character found, or into a chest. Only
 * the player is told of it, and any other target gets nothing.
 */
namespace Zelk;

/// <summary>Gives something to a character, or puts it into a chest.</summary>
public sealed class InventoryAddItemNode : FindObjectNode
{
    Item? item;

    public override void Start()
    {
        // The node keeps its own item, so each run has a fresh one to give.
        if (item?.Clone() is not { } given)
            return;
        switch (ComponentOf(GetObject()))
        {
            case CharacterComponent character:
                if (character.IsPlayer)
                    Game.World.HUD.NotifyPlayerItemAdded(given);
                character.Character.Inventory.Add(given, true);
                break;
            case ChestComponent { chest: { } chest }:
                chest.Inventory.Add(given, false);
                break;
        }
    }

    protected override void Keys(NodeKeys keys)
    {
        keys.Thing("item", ref item);
        base.Keys(keys);
    }
}
