namespace Zelk.Engine;

/// <summary>The looks of a day, and the hours at which each holds. Between two of them one runs into the other.</summary>
public sealed class HourLooks : DataAsset
{
    static readonly HourLook Plain = new();

    public Dictionary<string, HourLook> Looks { get; set; } = [];

    /// <summary>From the earliest to the latest.</summary>
    public LookHour[] Hours { get; set; } = [];

    public void Apply(Surroundings to, float hour)
    {
        if (Hours.Length == 0)
        {
            Plain.Apply(to);
            return;
        }
        var next = 0;
        hour = Maths.Repeat(hour, 24);
        while (next < Hours.Length && Hours[next].Hour < hour)
            next++;
        // The last look of a day runs into the first.
        var (from, until) = (Hours[next == 0 ? ^1 : next - 1], Hours[next % Hours.Length]);
        var (a, b) = (Looks.GetValueOrDefault(from.Look, Plain), Looks.GetValueOrDefault(until.Look, Plain));
        var t = Maths.Repeat(hour - from.Hour, 24) / Maths.Repeat(until.Hour - from.Hour, 24);
        if (ReferenceEquals(a, b) || t >= 1)
            b.Apply(to);
        else
            a.Apply(to, b, t);
    }

    protected internal override IEnumerable<string> FindFaults()
    {
        foreach (var entry in Hours)
            if (!Looks.ContainsKey(entry.Look))
                yield return $"there is no look '{entry.Look}'";
        for (var i = 1; i < Hours.Length; i++)
            if (Hours[i].Hour <= Hours[i - 1].Hour)
                yield return $"the hour {Hours[i].Hour} has to stand before {Hours[i - 1].Hour}";
    }

    public record struct LookHour(float Hour, string Look);
}
