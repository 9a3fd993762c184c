namespace Zelk;

/// <summary>Asks whether nobody meets somebody any more: they are dead, were taken away or have fled from the place. Enemies are lost to talks, too.</summary>
public sealed class CharacterIsLostNode : FindObjectNode
{
    bool orEnemy;

    public override void Start() => Done(!TryGetCharacter(out var who) || who.IsDead || !who.SceneObject.ActiveInHierarchy || (orEnemy && IsEnemy(who)));

    protected override void Keys(NodeKeys keys)
    {
        base.Keys(keys);
        keys.Flag("orEnemy", ref orEnemy, usual: false);
    }

    // While they fight it isn't said how that ends.
    static bool IsEnemy(CharacterComponent who) =>
        !Game.World.battle.InBattle && Game.World.PlayerCharacter.Exists(out var player) && who.IsEnemy(player);
}
