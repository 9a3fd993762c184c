namespace Zelk;

/// <summary>Does anybody here want to fight the player?</summary>
public sealed class HasEnemyAroundNode : FindObjectNode
{
    public override void Start() =>
        Done(TryGetPlayer(out var player) && Game.World.GetAllCharacters().Exists(x => !x.IsDead && !x.IsPlayerOrTeammate && x.IsEnemy(player)));
}
