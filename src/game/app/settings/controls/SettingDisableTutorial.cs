/*
 * Ties a toggle to GameSettings.DisableTutorial; GetTutorialDisable notices a change only after
 * Save.
 */
namespace Zelk;

public sealed class SettingDisableTutorial : SettingToggle
{
    protected override bool Value
    {
        get => GameSettings.DisableTutorial;
        set => GameSettings.DisableTutorial = value;
    }

    public override void Save() => GameSettings.SavePrefsDisableTutorial();
}
