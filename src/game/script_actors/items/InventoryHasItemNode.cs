namespace Zelk;

/// <summary>Does any of them have so many pieces of a thing in one place?</summary>
public sealed class InventoryHasItemNode : FindMultipleObjectsNode
{
    const string Stolen = "_stolen_";

    Item? item;

    public override void Start()
    {
        var targets = new List<SceneObject>();
        GetObjects(targets);
        Done(item is { } wanted && targets.Exists(x => Has(ComponentOf(x), wanted)));
    }

    protected override void Keys(NodeKeys keys)
    {
        keys.Thing("item", ref item);
        base.Keys(keys);
    }

    static bool Has(EntityComponent? target, Item wanted) => target switch
    {
        CharacterComponent character => character.Character.HasItem(wanted) || (character.IsPlayerOrTeammate && IsBeingStolen(wanted)),
        InteractiveComponent { Entity: Interactive thing } => thing.Inventory.Has(wanted),
        ChestComponent { chest: { } chest } => chest.HasItem(wanted),
        _ => false,
    };

    /// <summary>What a thief has laid aside is on its way.</summary>
    static bool IsBeingStolen(Item wanted)
    {
        var barter = Game.World.HUD.Barter;
        return barter.IsShown && barter.RightTradeBackpack.HasItem(wanted, Stolen);
    }
}
