/*
 * Does its work in Start, and only when the party drives and is not on the world map. It puts the
 * vehicle at one named object, then the player at another, and last lines up the team mates. A
 * missing vehicle point is logged, and the player is moved all the same.
 */
namespace Zelk;

/// <summary>Parks the vehicle in which the party has come to a level, and lets them get out.</summary>
public sealed class PlaceCarNode : StateNode
{
    const string UsualPlace = "EnterVehiclePoint";

    string enterVehiclePointName = UsualPlace;

    /// <summary>Nobody is moved without one.</summary>
    string playerPointName = "OutVehiclePoint";

    public override void Start()
    {
        var world = Game.World;
        if (!world.IsDriveVehicle)
            return;
        if (world.IsOnWorldMap)
        {
            Log.Error("try to use PlaceCarNode on WorldMap");
            return;
        }
        if (Find(enterVehiclePointName).Exists(out var place))
            world.VehicleEject(place.Position, place.Rotation);
        // An empty name skips the search, and with it the error that Find would log.
        var door = playerPointName.Length == 0 ? null : Find(playerPointName);
        if (door == null || !TryGetPlayer(out var player))
            return;
        (player.Position, player.SceneObject.Rotation) = (door.Position, door.Rotation);
        player.ReSpawn();
        // Takes the player's new position, so it has to follow the move.
        world.AlignTeamMate(player.Position, true);
    }

    protected override void Keys(NodeKeys keys)
    {
        if (!keys.Writes || enterVehiclePointName != UsualPlace)
            keys.Text("enterVehiclePointName", ref enterVehiclePointName, always: true);
        if (keys.Writes)
            keys.Text("playerPointName", ref playerPointName, always: true);
        else
            playerPointName = keys.Record["playerPointName"].AsString;
    }

    SceneObject? Find(string name)
    {
        var found = GameUtils.FindInLevel(name);
        if (found == null)
            Log.Error($"There is no '{name}': {Place}.");
        return found;
    }
}
