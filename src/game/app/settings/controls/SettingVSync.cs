namespace Zelk;

/// <summary>How many pictures of the display each frame waits for.</summary>
public sealed class SettingVSync : SettingChoice
{
    public const string Key = "VSync";

    protected override int Chosen
    {
        get => Screen.VerticalSync;
        set
        {
            Screen.VerticalSync = value;
            Save();
        }
    }

    public override void Save() => Preferences.Set(Key, List.Value);

    protected override IEnumerable<string> Options() => Localize("settings.vsync.", "off", "double", "triple");
}
