/*
 * Gives StagedAttackNode a character found by name as the target; only "$SELF$" is expanded first.
 */
namespace Zelk;

/// <summary>Somebody attacks another, and hits.</summary>
public sealed class CharacterShootHimNode : StagedAttackNode
{
    protected override ITargetable? FindTarget()
    {
        var name = targetName == "$SELF$" ? Expand(targetName) : targetName;
        return name.Length > 0 && TryGetCharacter(FindNamed(name), out var target) ? target : null;
    }
}
