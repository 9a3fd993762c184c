namespace Zelk;

/// <summary>On, the game waits while another window has the focus.</summary>
public sealed class SettingRunInBackground : SettingToggle
{
    protected override bool Value
    {
        get => GameSettings.PauseInBackground;
        set => GameSettings.PauseInBackground = value;
    }

    public override void Save() => GameSettings.SavePrefsRunInBackground();
}
