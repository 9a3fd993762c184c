/*
 * Turns a condition's text into a parameter index, an operator and a number, so that Holds needs
 * no lookup by name. Unreadable text gets the test Never, which IsWrong reports and Holds answers
 * with false.
 */
using System.Globalization;

namespace Zelk.Engine;

/// <summary>A test of one parameter.</summary>
readonly record struct AnimatorCondition(int Parameter, string Test, float Value)
{
    const string Never = "";

    static readonly string[] Tests = [">", "<", ">=", "<=", "==", "!="];

    public bool IsWrong => Test == Never;

    public static AnimatorCondition Parse(string text, AnimationController controller)
    {
        var parts = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var name = parts.Length == 0 ? "" : parts[0].TrimStart('!');
        var parameter = controller.FindParameter(name);
        // The index 0 is a mere filler here, since Holds reads no value for Never.
        if (parameter < 0)
            return new AnimatorCondition(0, Never, 0);
        // Flags are numbers: "BattleMode" becomes != 0 and "!BattleMode" becomes == 0.
        if (parts.Length == 1)
            return new AnimatorCondition(parameter, text[0] == '!' ? "==" : "!=", 0);
        // The spaces matter: "Speed > 0.1" gives three parts, "Speed>0.1" a single unknown name.
        if (parts.Length == 3 && Tests.Contains(parts[1]) && float.TryParse(parts[2], CultureInfo.InvariantCulture, out var value))
            return new AnimatorCondition(parameter, parts[1], value);
        return new AnimatorCondition(parameter, Never, 0);
    }

    public bool Holds(float[] values) => Test switch
    {
        ">" => values[Parameter] > Value,
        "<" => values[Parameter] < Value,
        ">=" => values[Parameter] >= Value,
        "<=" => values[Parameter] <= Value,
        "==" => values[Parameter] == Value,
        "!=" => values[Parameter] != Value,
        _ => false,
    };
}
