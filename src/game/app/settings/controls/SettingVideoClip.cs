namespace Zelk;

/// <summary>Whether videos play. Holds from when the settings close.</summary>
public sealed class SettingVideoClip : SettingToggle
{
    protected override bool Value
    {
        get => VideoPlayerSettings.VideoEnable;
        set { }
    }

    public override void Save()
    {
        VideoPlayerSettings.VideoEnable = Switch.IsOn;
        Preferences.Set(VideoPlayerSettings.Key, Switch.IsOn ? 1 : 0);
    }
}
