/*
 * The place in the list is itself the value that is set and stored: "1.00x" is 0, "1.50x" is 2 and
 * "2.50x" is 6.
 */
namespace Zelk;

/// <summary>How large the interface of play is.</summary>
public sealed class SettingDPI : SettingChoice
{
    protected override int Chosen
    {
        get => UIScaleMultiplier.GetScaleMultiplier();
        set
        {
            UIScaleMultiplier.SetScaleMultiplier(value);
            // Inactive canvases are scaled too, so that they fit when they are shown later.
            foreach (var canvas in App.Current.Scene.FindAll<ScaleHUD>(inactiveToo: true))
                canvas.ApplyScale();
        }
    }

    public override void Save() => Preferences.Set(UIScaleMultiplier.Key, List.Value);

    protected override void OnEnable()
    {
        base.OnEnable();
        List.Interactable = ScaleHUD.MakesDifference;
    }

    protected override IEnumerable<string> Options() => ["1.00x", "1.25x", "1.50x", "1.75x", "2.00x", "2.25x", "2.50x"];
}
