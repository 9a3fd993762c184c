namespace Zelk;

/// <summary>Texts that tell what to press, worded for what the player plays with.</summary>
static class PlayText
{
    const string Touch = "_touch";

    /// <summary>There is another wording for fingers, whose key ends in "_touch".</summary>
    public static bool HasTouch(string key) => Localization.HasKey(key + Touch);

    public static string Localize(string key) => Localization.Localize(TouchPlay.IsUsed && HasTouch(key) ? key + Touch : key);

    /// <param name="padKey">The wording for a gamepad, if there is one, with {0} to {3} for its first buttons.</param>
    public static string Localize(string key, string padKey)
    {
        var layout = PadSelection.IsUsed && Localization.HasKey(padKey) ? InputManager.GetGamepadLayout : null;
        return layout == null ? Localize(key) : string.Format(Localization.CultureInfo, Localization.Localize(padKey), [.. layout.buttonNames]);
    }
}
