namespace Zelk;

/// <summary>The whole screen or a window; <see cref="SettingFullscreenMode"/> has the finer choice. For settings of add-ons.</summary>
public sealed class SettingFullscreen : SettingToggle
{
    protected override bool Value
    {
        get => Screen.FullScreen;
        set => Screen.FullScreen = value;
    }

    public override void Save() => Preferences.Set(Screen.ModeKey, (int)(Switch.IsOn ? ScreenMode.FullScreenWindow : ScreenMode.Windowed));
}
