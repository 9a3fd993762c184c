/*
 * Wraps the named object's position in a ManualTarget, which StagedAttackNode passes to Attack
 * instead of AttackSurely.
 */
namespace Zelk;

/// <summary>Somebody fires at a place.</summary>
public sealed class CharacterShootToPointNode : StagedAttackNode
{
    protected override bool NeverMisses => false;

    protected override ITargetable? FindTarget() =>
        FindNamed(targetName).Exists(out var point) ? new ManualTarget { TargetPosition = point.Position } : null;
}
