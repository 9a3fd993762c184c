/*
 * Ties a toggle to GameSettings.SnapCameraInBattle; Save stores the live property, not the
 * widget's state.
 */
namespace Zelk;

public sealed class SettingBattleSnap : SettingToggle
{
    protected override bool Value
    {
        get => GameSettings.SnapCameraInBattle;
        set => GameSettings.SnapCameraInBattle = value;
    }

    public override void Save() => GameSettings.SavePrefsSnapCameraInBattle();
}
