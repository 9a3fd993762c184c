namespace Zelk;

/// <summary>Parks the vehicle where the player stands.</summary>
public sealed class VehicleEjectNode : StateNode
{
    public override void Start()
    {
        if (TryGetPlayer(out var player))
            Game.World.VehicleEject(player.Position, player.SceneObject.Rotation);
    }
}
