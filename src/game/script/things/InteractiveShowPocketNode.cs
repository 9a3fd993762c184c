namespace Zelk;

/// <summary>Opens what a thing holds, or the boot of the player's vehicle, and goes on when that is closed.</summary>
public sealed class InteractiveShowPocketNode : StateNode
{
    string customObject = "";

    public override void Start()
    {
        if (!TryGetPlayer(out var player) || (customObject == "$VEHICLE$" ? Boot() : Pocket(player)) is not { } pocket)
            return;
        Game.World.HUD.ShowPocket(player, pocket, false, "", null, null);
        Wait();
    }

    protected override void OnUpdate()
    {
        if (IsWaiting && !Game.World.HUD.Barter.IsShown)
            DoneAll(false);
    }

    protected override void Keys(NodeKeys keys) => keys.Text("customObject", ref customObject);

    static Inventory? Boot()
    {
        if (Game.World.Vehicle is not { } vehicle)
            return null;
        vehicle.Inventory.OwnerName = "";
        return vehicle.Inventory;
    }

    /// <summary>What is found there counts as the player's finds once.</summary>
    Inventory? Pocket(CharacterComponent player)
    {
        if (Owner is not Interactive thing)
            return null;
        thing.Inventory.OwnerName = gameObject!.Name;
        if (thing.HasKey(GameConstants.KEY_LOOTED))
            return thing.Inventory;
        thing.AddKey(GameConstants.KEY_LOOTED);
        player.Character.results.CheckMoney(thing.Inventory);
        return thing.Inventory;
    }
}
