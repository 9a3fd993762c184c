namespace Zelk;

/// <summary>Texts that tell what to press.</summary>
static class PadText
{
    /// <param name="padKey">The wording for a gamepad, if there is one, with {0} to {3} for its first buttons.</param>
    public static string Localize(string key, string padKey)
    {
        var layout = PadSelection.IsUsed && Localization.HasKey(padKey) ? InputManager.GetGamepadLayout : null;
        return layout == null ? Localization.Localize(key) : string.Format(Localization.CultureInfo, Localization.Localize(padKey), [.. layout.buttonNames]);
    }
}
