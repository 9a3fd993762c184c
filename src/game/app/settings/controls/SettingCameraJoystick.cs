namespace Zelk;

/// <summary>
/// The stick that turns the view, on touch screens. For add-ons whose interface can do without; it reads the choice where it is stored, so it is
/// stored at once.
/// </summary>
public sealed class SettingCameraJoystick : SettingToggle
{
    Toggle _toggle = null!;

    protected override Toggle Switch => _toggle;

    protected override bool Value
    {
        get => GameSettings.CameraJoystick;
        set
        {
            GameSettings.CameraJoystick = value;
            Save();
            Game.World.HUD.SetCameraJoystickEnabled(value, true);
        }
    }

    public override void Save() => GameSettings.SavePrefsCameraJoystick();
}
