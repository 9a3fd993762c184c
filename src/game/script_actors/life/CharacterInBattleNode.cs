namespace Zelk;

/// <summary>Does somebody have turns in the battle?</summary>
public sealed class CharacterInBattleNode : FindObjectNode
{
    public override void Start() => Done(TryGetCharacter(out var who) && Game.World.battle.InBattleQueue(who));
}
