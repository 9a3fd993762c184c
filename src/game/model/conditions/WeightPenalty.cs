/*
 * Grades the load of the player or a teammate on each update and takes action points accordingly.
 */
namespace Zelk;

/// <summary>Who carries too much is slower in battle.</summary>
public sealed class WeightPenalty : Condition
{
    ConditionLevel _conditionLevel;

    public override ConditionLevel Level => _conditionLevel;

    public override void OnUpdate(Character owner, long delta)
    {
        // Cleared first, so that driving or leaving the team lifts an earlier penalty.
        _conditionLevel = ConditionLevel.Normal;
        if (!owner.IsTeammateOrPlayer || Game.World.IsDriveVehicle)
            return;
        var weight = owner.TotalWeight;
        if (weight > owner.Stats.MaxCarryWeight)
            _conditionLevel = ConditionLevel.Critical;
        else if (weight > owner.Stats.CarryWeight)
            _conditionLevel = ConditionLevel.Warning;
    }

    public override void CollectModifiers(Modifiers m)
    {
        // The number behind the level is the number of points lost, so renumbering ConditionLevel
        // would change the penalty.
        if (_conditionLevel != ConditionLevel.Normal)
            m.Add(Modifier.ModifyType.ActionPoints, -(int)_conditionLevel);
    }
}
