/*
 * Writes the free points and the level of specialisation on two lines of one label, whenever
 * either number changes or another character brings different ones.
 */
using System.Globalization;

namespace Zelk;

/// <summary>Points for specialisations, and what the next one costs.</summary>
public sealed class SpecLevelFreePointsHUD : Component
{
    public Label textValue = null!;

    /// <summary>
    /// No pair of counts from zero up equals this, so the first step writes the label.
    /// </summary>
    [NonSerialized]
    (int Points, int Level) shown = (-1, -1);

    protected override void OnStep()
    {
        var stats = CharacterSelectorHUD.GetCurrent().Character.GetProtoStats()!;
        var now = (stats.FreeSpecPointsObservable.Value, stats.SpecLevelObservable.Value);
        if (now == shown)
            return;
        shown = now;
        textValue.Text = string.Create(CultureInfo.InvariantCulture, $"{now.Item1}\n{now.Item2}");
    }
}
