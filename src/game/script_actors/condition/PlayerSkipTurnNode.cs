namespace Zelk;

/// <summary>Ends the player's turn; points that are left are lost.</summary>
public sealed class PlayerSkipTurnNode : StateNode
{
    public override void Start() => Game.World.Player?.SkipTurn(false);
}
