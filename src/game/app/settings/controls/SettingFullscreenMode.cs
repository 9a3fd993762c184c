/*
 * Casts the list's place to ScreenMode and back, so the options must keep the order of that enum's
 * numbers.
 */
namespace Zelk;

public sealed class SettingFullscreenMode : SettingChoice
{
    protected override int Chosen
    {
        get => (int)Screen.Mode;
        set => Screen.Mode = (ScreenMode)value;
    }

    public override void Save() => Preferences.Set(Screen.ModeKey, (int)Screen.Mode);

    protected override IEnumerable<string> Options() => Localize("settings.fullscreen.", "exclusive", "full", "max", "windowed");
}
