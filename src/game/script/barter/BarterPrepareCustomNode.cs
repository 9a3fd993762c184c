/*
 * Gives the trade window the player's inventory on the left and that of the vehicle or a chest on
 * the right. It doesn't show the window, which is left to BarterBeginNode.
 */
namespace Zelk;

/// <summary>Readies a trade with what lies in a chest or in the player's vehicle.</summary>
public sealed class BarterPrepareCustomNode : StateNode
{
    /// <summary>
    /// Written in place of an object's name to mean the vehicle.
    /// </summary>
    const string Vehicle = "$VEHICLE$";

    string inventoryObject = "";

    public override void Start()
    {
        var player = Game.World.PlayerCharacter;
        Game.World.HUD.Barter.Prepare(new BarterHUD.BarterContext
        {
            mode = BarterHUD.Mode.Barter,
            leftInventory = player == null ? null : player.Character.Inventory,
            rightInventory = inventoryObject == Vehicle ? Game.World.Vehicle?.Inventory : InChest(),
        });
    }

    protected override void OnUpdate()
    {
        if (!Game.World.HUD.Barter.IsShown)
            DoneAll(false);
    }

    protected override void Keys(NodeKeys keys) => keys.Text("inventoryObject", ref inventoryObject, always: true);

    /// <summary>
    /// Null if the object, its ChestComponent or the chest is missing; the trade is prepared all
    /// the same.
    /// </summary>
    Inventory? InChest() =>
        GameUtils.FindInLevel(inventoryObject).Exists(out var found) && found.Get<ChestComponent>().Exists(out var chest) ? chest.chest?.Inventory : null;
}
