using System.Globalization;

namespace Zelk;

/// <summary>Counts what the shown character may still spend.</summary>
public abstract class FreePointsHUD : Component
{
    public Label textValue = null!;

    [NonSerialized]
    int? shown;

    protected abstract int Count(CharacterProtoStats stats);

    protected override void OnStep()
    {
        var count = Count(CharacterSelectorHUD.GetCurrent().Character.GetProtoStats()!);
        if (count == shown)
            return;
        shown = count;
        textValue.Text = count.ToString(CultureInfo.InvariantCulture);
    }
}
