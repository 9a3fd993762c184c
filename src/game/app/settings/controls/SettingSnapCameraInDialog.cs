/*
 * Passes the switch on to GameSettings at once, while keeping it for later runs is left to Save.
 */
namespace Zelk;

public sealed class SettingSnapCameraInDialog : SettingToggle
{
    protected override bool Value
    {
        get => GameSettings.SnapCameraInDialog;
        set => GameSettings.SnapCameraInDialog = value;
    }

    public override void Save() => GameSettings.SavePrefsSnapCameraInDialog();
}
