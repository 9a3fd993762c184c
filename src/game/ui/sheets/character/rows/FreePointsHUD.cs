using System.Globalization;

namespace Zelk;

/// <summary>Counts what the shown character may still spend.</summary>
public abstract class FreePointsHUD : Component
{
    const float NothingAlpha = 0.4f;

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
        // It calls for attention only while there is something to spend.
        if (textValue.SceneObject.GetInParents<UiGroup>().Exists(out var badge))
            badge.Alpha = count > 0 ? 1 : NothingAlpha;
    }
}
