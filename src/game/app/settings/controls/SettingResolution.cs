/*
 * Offers the entries of Screen.Resolutions by position, so Options must keep their order for
 * Chosen to pick the right one.
 */
namespace Zelk;

public sealed class SettingResolution : SettingChoice
{
    protected override int Chosen
    {
        get
        {
            // Compares size without rate, from the end: of several entries with one size, the last
            // is found.
            for (var i = Screen.Resolutions.Count - 1; i >= 0; i--)
                if (Screen.Resolutions[i] is var one && (one.Width, one.Height) == (Screen.Width, Screen.Height))
                    return i;
            return -1;
        }
        set
        {
            // -1 stands for a size that is not listed and changes nothing.
            if (value >= 0)
                Screen.Resolution = Screen.Resolutions[value];
        }
    }

    public override void Save()
    {
        // Stores the size in force, without the rate.
        Preferences.Set(Screen.WidthKey, Screen.Width);
        Preferences.Set(Screen.HeightKey, Screen.Height);
    }

    protected override IEnumerable<string> Options()
    {
        var hertz = Localization.Localize("settings.resolution.hz");
        return Screen.Resolutions.Select(x => $"{x.Width}x{x.Height} ({x.Rate} {hertz})");
    }
}
