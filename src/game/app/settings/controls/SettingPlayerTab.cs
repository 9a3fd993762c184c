/*
 * Ties the switch to GameSettings.PlayerTab; changing it sets the flag, and Save stores it
 * separately.
 */
namespace Zelk;

public sealed class SettingPlayerTab : SettingToggle
{
    protected override bool Value
    {
        get => GameSettings.PlayerTab;
        set => GameSettings.PlayerTab = value;
    }

    public override void Save() => GameSettings.SavePrefsPlayerTab();
}
