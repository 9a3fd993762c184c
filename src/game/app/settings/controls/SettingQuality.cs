namespace Zelk;

/// <summary>The level of quality as a list; the settings have a slider, <see cref="SettingQualityMobile"/>. For settings of add-ons.</summary>
public sealed class SettingQuality : SettingChoice
{
    protected override int Chosen
    {
        get => Screen.Quality;
        set => Screen.Quality = value;
    }

    public override void Save() => Preferences.Set(Screen.QualityKey, List.Value);

    protected override IEnumerable<string> Options() => Localize("settings.quality.", "fastest", "fast", "simple", "good", "beautiful", "fantastic");
}
