using System.Globalization;

namespace Zelk;

/// <summary>What scripts and screens share: the markup of texts and the searches of the scene.</summary>
public static partial class GameUtils
{
    const string Team = "__PLAYER_AND_TEAM";

    static readonly (string Mark, string Tags)[] Markup =
    [
        ("[f]", "<b><color=#ff0000ff>["), ("[/f]", "]</color></b>"),
        ("[d]", "<b><color=#00ff00ff>["), ("[/d]", "]</color></b>"),
        ("[h]", "<b><color=#ffff00ff>["), ("[/h]", "]</color></b>"),
        ("[s]", "<b><color=#ffffffff>["), ("[/s]", "]</color></b>"),
        ("[b]", Localization.TagBeginBold), ("[/b]", Localization.TagEndBold),
    ];

    /// <summary>Turns the short marks that writers use into the tags that labels understand.</summary>
    public static string ToStyleText(string phrase)
    {
        if (!phrase.Contains('['))
            return phrase;
        foreach (var (mark, tags) in Markup)
            phrase = phrase.Replace(mark, tags, StringComparison.Ordinal);
        return phrase;
    }

    /// <summary>The text means the player and the whole party.</summary>
    public static bool IsTeam(string text) => text == Team;

    public static int IntPercent(int value, int percent) => value * percent / 100;

    /// <summary>An opaque colour from six hexadecimal digits.</summary>
    public static Color HexToColor(string hex) => new(Channel(hex, 0), Channel(hex, 2), Channel(hex, 4));

    public static string GetColorInt(int value, string color) => string.Create(CultureInfo.InvariantCulture, $"<color=#{color}>{value}</color>");

    /// <summary>Shows by its colour whether a value has risen or fallen.</summary>
    public static string GetColorValue(int value, int initial, string positive, string negative) =>
        value == initial ? value.ToString(CultureInfo.InvariantCulture) : GetColorInt(value, value > initial ? positive : negative);

    public static string GetColorModifier(int value, string positive, string negative) => value switch
    {
        > 0 => string.Create(CultureInfo.InvariantCulture, $"<color=#{positive}>+{value}</color>"),
        < 0 => GetColorInt(value, negative),
        _ => "0",
    };

    static float Channel(string hex, int at) =>
        byte.Parse(hex.AsSpan(at, 2), NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture) / 255f;
}
