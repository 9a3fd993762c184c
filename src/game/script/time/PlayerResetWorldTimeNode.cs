namespace Zelk;

/// <summary>Sets the world's clock back to its beginning.</summary>
public sealed class PlayerResetWorldTimeNode : StateNode
{
    public override void Start() => Game.World.worldTime.SetStartWorldTime(0);
}
