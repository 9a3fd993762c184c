namespace Zelk;

/// <summary>Does the player fight anybody at the moment?</summary>
public sealed class PlayerHasEnemyNode : StateNode
{
    public override void Start() => Done(Game.World.battle.HasPlayerEnemy);
}
