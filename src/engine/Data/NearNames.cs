namespace Zelk.Engine;

/// <summary>What somebody may have meant who wrote a name that does not exist.</summary>
static class NearNames
{
    /// <summary>Longer ones are no slip of the pen, and comparing them takes for ever.</summary>
    const int LongestName = 200;

    public static string Suggest(string name, IEnumerable<string> known)
    {
        if (name.Length > LongestName)
            return "no name is as long";
        var near = known.OrderBy(x => Distance(name.ToLowerInvariant(), x.TrimStart('_').ToLowerInvariant())).Take(3).ToArray();
        return near.Length == 0 ? "there are none" : "the nearest are " + string.Join(", ", near);
    }

    static int Distance(string a, string b)
    {
        var row = new int[b.Length + 1];
        for (var j = 0; j <= b.Length; j++)
            row[j] = j;
        for (var i = 1; i <= a.Length; i++)
        {
            var corner = row[0];
            row[0] = i;
            for (var j = 1; j <= b.Length; j++)
            {
                var above = row[j];
                row[j] = Math.Min(Math.Min(row[j] + 1, row[j - 1] + 1), corner + (a[i - 1] == b[j - 1] ? 0 : 1));
                corner = above;
            }
        }
        return row[b.Length];
    }
}
