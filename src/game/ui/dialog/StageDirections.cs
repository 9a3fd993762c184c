using System.Text.RegularExpressions;

namespace Zelk;

/// <summary>What happens in a talk instead of being said. Writers put it in brackets, and it reads the same wherever it stands.</summary>
public static partial class StageDirections
{
    public static bool IsWhole(string phrase) => phrase.Length > 1 && phrase[0] == '[' && phrase[^1] == ']';

    public static string Style(string direction) => $"<i><color=#F8FFEC99>{direction}</color></i>";

    /// <summary>Styles directions between spoken words. A phrase without any words is styled by who shows it.</summary>
    public static string StyleWithin(string phrase) => phrase.Length > 0 && phrase[0] == '[' && phrase.IndexOf(']') == phrase.Length - 1 ? phrase : Direction().Replace(phrase, x => Style(x.Value));

    // The short marks of writers aren't any, nor is what has its style already.
    [GeneratedRegex(@"(?<!>)\[(?!/?[a-z]\])[^\[\]]*\]")]
    private static partial Regex Direction();
}
