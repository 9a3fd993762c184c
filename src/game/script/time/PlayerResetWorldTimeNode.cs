namespace Zelk;

public sealed class PlayerResetWorldTimeNode : StateNode
{
    public override void Start() => Game.World.worldTime.SetStartWorldTime(0);
}
