namespace Zelk;

/// <summary>How everything on the character sheet is explained.</summary>
static class StatHint
{
    public const string Quiet = "<color=#C8C8C8FF>";

    /// <param name="key">Has a caption, and a description under the same key with "_info".</param>
    public static string Describe(string key) => $"{Caption(key)} - {Quiet}{Localization.Localize(key + "_info")}</color>";

    /// <param name="key">Of the caption.</param>
    /// <param name="reason">Says why it is of no use to whoever is shown.</param>
    public static string Refuse(string key, string reason) => $"{Caption(key)} - {Quiet}<i>{reason}</i></color>";

    public static string Caption(string key) => $"<b>{Localization.Localize(key)}</b>";
}
