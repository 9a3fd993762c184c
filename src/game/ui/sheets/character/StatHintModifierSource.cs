using System.Globalization;

namespace Zelk;

/// <summary>A line of a hint that tells who changes a value, and by how much. For hints of add-ons; StatHint writes such lines into its text.</summary>
public sealed class StatHintModifierSource : Component
{
    LocText _moifierName = null!;
    Label _moifierValue = null!;

    public void Setup(string name, int value)
    {
        _moifierName.SetKeyValues(name);
        _moifierValue.Text = string.Create(CultureInfo.InvariantCulture, $" {(value < 0 ? '-' : '+')}{Math.Abs((long)value)}");
    }
}
