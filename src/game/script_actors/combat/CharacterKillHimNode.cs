namespace Zelk;

/// <summary>Somebody attacks another, who dies of it whatever the wound.</summary>
public sealed class CharacterKillHimNode : StagedAttackNode
{
    CharacterComponent? victim;

    protected override ITargetable? FindTarget() => TryGetCharacter(FindNamed(targetName), out victim) ? victim : null;

    protected override void OnAttacked()
    {
        if (victim != null)
            victim.Kill(CharacterComponent.regularKillMode);
    }
}
