namespace Zelk;

/// <summary>Whether videos play at all, for the whole run.</summary>
public static class VideoPlayerSettings
{
    public const string Key = "Setting_VideoClip";
    const string SwitchOff = "-novideo";

    static bool? _videoEnable;

    /// <summary>The player's choice and the command line decide first.</summary>
    public static bool VideoEnable
    {
        get => _videoEnable ??= Preferences.GetInt(Key, 1) == 1 && !Application.CommandLine.Contains(SwitchOff);
        set => _videoEnable = value;
    }
}
