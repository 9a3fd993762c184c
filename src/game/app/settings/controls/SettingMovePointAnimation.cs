/*
 * Switches a flag in GameSettings, which the base class writes only when the switch differs from
 * it.
 */
namespace Zelk;

public sealed class SettingMovePointAnimation : SettingToggle
{
    protected override bool Value
    {
        get => GameSettings.MovePointAnimation;
        set => GameSettings.MovePointAnimation = value;
    }

    public override void Save() => GameSettings.SavePrefsMovePointAnimation();
}
