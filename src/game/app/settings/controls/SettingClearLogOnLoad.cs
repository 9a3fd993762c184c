/*
 * Ties a toggle to GameSettings.ClearLogOnLoad, which Save writes to Preferences.
 */
namespace Zelk;

public sealed class SettingClearLogOnLoad : SettingToggle
{
    protected override bool Value
    {
        get => GameSettings.ClearLogOnLoad;
        set => GameSettings.ClearLogOnLoad = value;
    }

    public override void Save() => GameSettings.SavePrefsClearLogOnLoad();
}
