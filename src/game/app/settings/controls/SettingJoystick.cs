namespace Zelk;

/// <summary>
/// The stick that moves, on touch screens. For add-ons whose interface can do without; it reads the choice where it is stored, so it is
/// stored at once.
/// </summary>
public sealed class SettingJoystick : SettingToggle
{
    Toggle _toggle = null!;

    protected override Toggle Switch => _toggle;

    protected override bool Value
    {
        get => GameSettings.Joystick;
        set
        {
            GameSettings.Joystick = value;
            Save();
            Game.World.HUD.SetJoystickEnabled(value, true);
        }
    }

    public override void Save() => GameSettings.SavePrefsJoystick();
}
