namespace Zelk.Engine;

/// <summary>A way to another state, open while all its conditions hold.</summary>
public sealed class AnimatorTransition
{
    [NonSerialized]
    AnimatorCondition[] conditions = [];

    public string To { get; set; } = "";

    /// <summary>"Speed > 0.1", "WeaponType == 2", "BattleMode", "!BattleMode" or a trigger's name.</summary>
    public string[] When { get; set; } = [];

    /// <summary>The part of the clip, 0 to 1 and more, after which the way opens; below 0 at any time.</summary>
    public float After { get; set; } = -1;

    /// <summary>Seconds for the change of pose.</summary>
    public float Fade { get; set; } = 0.15f;

    /// <summary>Whether an "always" transition may lead from its own target to itself.</summary>
    public bool ToSelf { get; set; }

    [field: NonSerialized]
    internal int Target { get; private set; } = -1;

    internal void Prepare(AnimationController controller, AnimatorLayer layer)
    {
        Target = layer.Find(To);
        conditions = [.. When.Select(x => AnimatorCondition.Parse(x, controller))];
    }

    internal IEnumerable<string> FindFaults(AnimationController controller, AnimatorLayer layer)
    {
        if (Target < 0)
            yield return $"a transition leads to the state '{To}', which does not exist; {NearNames.Suggest(To, layer.States.Select(x => x.Name))}";
        for (var i = 0; i < conditions.Length; i++)
            if (conditions[i].IsWrong)
                yield return $"the condition '{When[i]}' is not of the form \"Speed > 0.1\", \"BattleMode\" or \"!BattleMode\" with a parameter of this controller; {NearNames.Suggest(When[i].Split(' ')[0], controller.Parameters.Select(x => x.Name))}";
    }

    internal bool IsOpen(float[] values, double normalizedTime) =>
        Target >= 0 && (After >= 0 || conditions.Length > 0) && normalizedTime >= After && Allows(values);

    /// <summary>Whether only the time is still missing.</summary>
    internal bool Allows(float[] values)
    {
        foreach (var condition in conditions)
            if (!condition.Holds(values))
                return false;
        return true;
    }

    /// <summary>The triggers that opened the way are used up.</summary>
    internal void UseTriggers(AnimationController controller, float[] values)
    {
        foreach (var condition in conditions)
            if (controller.Parameters[condition.Parameter].Kind == AnimatorParameterKind.Trigger)
                values[condition.Parameter] = 0;
    }
}
