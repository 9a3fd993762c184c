namespace Zelk;

/// <summary>Texts that tell what to press, worded for what the player plays with.</summary>
static class PlayText
{
    const string Touch = "_touch";
    const string Pad = "_pad";

    /// <summary>There is another wording for fingers or a gamepad, whose key ends in "_touch" or "_pad".</summary>
    public static bool HasOthers(string key) => Localization.HasKey(key + Touch) || Localization.HasKey(key + Pad);

    public static string Localize(string key) => Localize(key, key + Pad);

    /// <param name="padKey">The wording for a gamepad, if there is one, with {0} to {3} for its first buttons.</param>
    public static string Localize(string key, string padKey)
    {
        var usesPad = PadSelection.IsUsed;
        var layout = usesPad && Localization.HasKey(padKey) ? InputManager.GetGamepadLayout : null;
        if (layout != null)
            return string.Format(Localization.CultureInfo, Localization.Localize(padKey), [.. layout.buttonNames]);
        return Localization.Localize(TouchPlay.IsUsed && !usesPad && Localization.HasKey(key + Touch) ? key + Touch : key);
    }
}
