/*
 * Compares JNode with the JsonNode of System.Text.Json on the same generated text. SaveRecords
 * makes the text and has one round trip for each: parse, read the leaves, write it all back. The
 * two benchmarks below hand these trips to Measure, one for time and one for bytes.
 */
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;
using JSon;

namespace Zelk.Benchmarks;

/// <summary>Two megabytes of a level's entities, as a save holds them.</summary>
abstract class SaveRecords : Benchmark
{
    protected string Text { get; } = Make();

    /// <summary>
    /// The result adds the characters read to the length written, so parsing, reading and writing
    /// all feed it and none is unused work.
    /// </summary>
    protected static int ThroughOurs(string text)
    {
        var root = JNode.Parse(text)!;
        var sum = Read(root);
        var builder = new StringBuilder();
        root.SaveToString(builder);
        return sum + builder.ToString().Length;
    }

    protected static int ThroughLibrary(string text)
    {
        var root = JsonNode.Parse(text)!;
        return Read(root) + root.ToJsonString().Length;
    }

    /// <summary>
    /// Counts the characters of the leaves and leaves out the keys: {"level":"3","luck":"7"} gives
    /// 2.
    /// </summary>
    static int Read(JNode node)
    {
        var sum = 0;
        if (node.AsObject is { } record)
            foreach (var (_, child) in record)
                sum += Read(child);
        else if (node.AsArray is { } list)
            foreach (var child in list)
                sum += Read(child);
        else
            sum += node.AsString.Length;
        return sum;
    }

    /// <summary>
    /// The same walk for the library's nodes. A leaf has to be a string, since
    /// GetValue&lt;string&gt; throws for a number, and a JSON null would fail as well.
    /// </summary>
    static int Read(JsonNode node)
    {
        var sum = 0;
        if (node is JsonObject record)
            foreach (var (_, child) in record)
                sum += Read(child!);
        else if (node is JsonArray list)
            foreach (var child in list)
                sum += Read(child!);
        else
            sum += node.GetValue<string>().Length;
        return sum;
    }

    /// <summary>
    /// Counts and coordinates are written as strings too, which the library's Read relies on.
    /// Nothing is random: entity 7 is an Item with count "7", proto "Proto_7" and a first
    /// coordinate of 7 * 0.37 = 2.59.
    /// </summary>
    static string Make()
    {
        var list = new List<object>();
        for (var i = 0; i < 6500; i++)
            list.Add(new Dictionary<string, object>
            {
                ["class"] = i % 3 == 0 ? "Chest" : "Item",
                ["name"] = "Entity " + i,
                ["count"] = (i % 40).ToString(),
                ["proto"] = "Proto_" + (i % 90),
                ["position"] = new[] { (i * 0.37).ToString("0.###"), "0", (i * 0.11).ToString("0.###") },
                ["keywords"] = new Dictionary<string, string> { ["__LOOTED"] = "1", ["TALK"] = "Said \"no\" to the ferryman " + i },
                ["stats"] = new Dictionary<string, string> { ["level"] = "3", ["strength"] = "5", ["luck"] = "7" },
            });
        return JsonSerializer.Serialize(list);
    }
}

sealed class SaveRecordTime : SaveRecords
{
    public override string Says => "time to parse, read and write a 2 MB save, to the library's node tree";

    public override double Limit => 1;

    public override double Run() => Measure.Ratio(() => ThroughOurs(Text), () => ThroughLibrary(Text));
}

sealed class SaveRecordMemory : SaveRecords
{
    public override string Says => "memory for the same";

    public override double Limit => 1;

    public override double Run() => (double)Measure.Bytes(() => ThroughOurs(Text)) / Measure.Bytes(() => ThroughLibrary(Text));
}
