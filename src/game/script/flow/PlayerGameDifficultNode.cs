namespace Zelk;

/// <summary>Asks for the difficulty that the player has chosen.</summary>
public sealed class PlayerGameDifficultNode : StateNode
{
    Game.GameDifficult difficult = Game.GameDifficult.Normal;

    public override void Start() => Done(Game.World.GetGameDifficult == difficult);

    protected override void Keys(NodeKeys keys) => keys.Choice("difficult", ref difficult);
}
