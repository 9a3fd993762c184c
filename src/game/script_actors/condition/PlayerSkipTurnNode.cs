namespace Zelk;

public sealed class PlayerSkipTurnNode : StateNode
{
    public override void Start() => Game.World.Player?.SkipTurn(false);
}
