using System.Text.RegularExpressions;

namespace Zelk;

/// <summary>Carries what is bold or coloured at the end of one page over to the next.</summary>
sealed partial class OpenTags
{
    readonly List<(string Name, string Tag)> open = [];

    public string Continue(string page)
    {
        var begun = string.Concat(open.Select(x => x.Tag));
        foreach (Match tag in Tags().Matches(page))
        {
            var name = tag.Groups["name"].Value.ToLowerInvariant();
            if (!tag.Groups["end"].Success)
                open.Add((name, tag.Value));
            else if (open.FindLastIndex(x => x.Name == name) is >= 0 and var at)
                open.RemoveAt(at);
        }
        return begun + page;
    }

    [GeneratedRegex("<(?<end>/)?(?<name>b|i|size|color)(=[^<>]*)?>", RegexOptions.IgnoreCase)]
    private static partial Regex Tags();
}
