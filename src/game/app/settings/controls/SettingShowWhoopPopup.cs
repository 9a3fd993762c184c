/*
 * The flag lives in GameSettings, so the switch shows its current value whenever it is enabled.
 */
namespace Zelk;

public sealed class SettingShowWhoopPopup : SettingToggle
{
    protected override bool Value
    {
        get => GameSettings.ShowWhoopPopup;
        set => GameSettings.ShowWhoopPopup = value;
    }

    public override void Save() => GameSettings.SavePrefsShowWhoopPopup();
}
