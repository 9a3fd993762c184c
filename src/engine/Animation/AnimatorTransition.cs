using System.Globalization;

namespace Zelk.Engine;

/// <summary>A way to another state, open while all its conditions hold.</summary>
public sealed class AnimatorTransition
{
    Condition[] conditions = [];

    public string To { get; set; } = "";

    /// <summary>"Speed > 0.1", "WeaponType == 2", "BattleMode", "!BattleMode" or a trigger's name.</summary>
    public string[] When { get; set; } = [];

    /// <summary>The part of the clip, 0 to 1 and more, after which the way opens; below 0 at any time.</summary>
    public float After { get; set; } = -1;

    /// <summary>Seconds for the change of pose.</summary>
    public float Fade { get; set; } = 0.15f;

    /// <summary>Whether an "always" transition may lead from its own target to itself.</summary>
    public bool ToSelf { get; set; }

    internal int Target { get; private set; } = -1;

    internal void Prepare(AnimationController controller, AnimatorLayer layer)
    {
        Target = layer.Find(To);
        if (Target < 0)
            Log.Error($"The controller '{controller.Name}' has no state '{To}' to go to; it has {string.Join(", ", layer.States.Select(x => x.Name))}.");
        conditions = [.. When.Select(x => Condition.Parse(x, controller))];
    }

    internal bool IsOpen(float[] values, float normalizedTime)
    {
        if (After >= 0 && normalizedTime < After)
            return false;
        if (After < 0 && conditions.Length == 0)
            return false;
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

    readonly record struct Condition(int Parameter, char Test, float Value)
    {
        public static Condition Parse(string text, AnimationController controller)
        {
            var parts = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            var name = parts.Length == 0 ? "" : parts[0].TrimStart('!');
            var parameter = controller.FindParameter(name);
            if (parameter < 0)
            {
                Log.Error($"The controller '{controller.Name}' has no parameter '{name}' for the condition '{text}'.");
                return new Condition(0, '-', 0);
            }
            if (parts.Length == 1)
                return new Condition(parameter, text[0] == '!' ? '=' : '#', 0);
            if (parts.Length == 3 && float.TryParse(parts[2], CultureInfo.InvariantCulture, out var value))
                return new Condition(parameter, parts[1] == "!=" ? '!' : parts[1][0], value);
            Log.Error($"The condition '{text}' of the controller '{controller.Name}' is not of the form \"Speed > 0.1\".");
            return new Condition(parameter, '-', 0);
        }

        public bool Holds(float[] values) => Test switch
        {
            '>' => values[Parameter] > Value,
            '<' => values[Parameter] < Value,
            '=' => values[Parameter] == Value,
            '!' => values[Parameter] != Value,
            '#' => values[Parameter] != 0,
            _ => false,
        };
    }
}
