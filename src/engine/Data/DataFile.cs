using System.Text;
using System.Text.Json;

namespace Zelk.Engine;

/// <summary>A JSON file with comments, as people write it: a tree of values and the problems found in it.</summary>
public sealed class DataFile
{
    const int MostSuggestions = 20;

    readonly List<DataProblem> problems = [];
    int suggestions;

    DataFile(string name) => Name = name;

    public string Name { get; }

    public DataNode Root { get; private set; } = new(DataKind.Null, "", 1);

    public IReadOnlyList<DataProblem> Problems => problems;

    public static DataFile Parse(string name, ReadOnlySpan<byte> utf8)
    {
        var file = new DataFile(name);
        if (utf8.StartsWith(Encoding.UTF8.Preamble))
            utf8 = utf8[3..];
        var lines = new LineCounter(utf8);
        try
        {
            var reader = new Utf8JsonReader(utf8, new JsonReaderOptions
            {
                CommentHandling = JsonCommentHandling.Skip,
                AllowTrailingCommas = true,
                MaxDepth = 256,
            });
            if (reader.Read())
                file.Root = file.Read(ref reader, ref lines);
            reader.Read();
        }
        catch (JsonException e)
        {
            file.Report((int)(e.LineNumber ?? 0) + 1, "", "this is not JSON: " + Plain(e.Message));
        }
        return file;
    }

    /// <summary>The file's record as an object whose fields have the same names. What did not fit is among the problems.</summary>
    public T? As<T>() where T : class => new DataReader(this, App.Current.Assets).TryRead<T>(Root, "", out var record) ? record : null;

    public void Report(DataNode at, string field, string message) => Report(at.Line, field, message);

    public void Report(int line, string field, string message) => problems.Add(new DataProblem(Name, line, field, message));

    /// <summary>
    /// What somebody may have meant, to end a message with. After the first mistakes it says nothing more: to compare
    /// thousands of names with all others takes longer than the game needs to start.
    /// </summary>
    internal string Suggest(string name, IEnumerable<string> known) => suggestions++ < MostSuggestions ? "; " + NearNames.Suggest(name, known) : "";

    /// <summary>Writes the problems to the log, for files read while the game runs.</summary>
    public void LogProblems()
    {
        foreach (var problem in problems)
            Log.Error(problem.ToString());
    }

    DataNode Read(ref Utf8JsonReader reader, ref LineCounter lines)
    {
        var line = lines.LineAt(reader.TokenStartIndex);
        switch (reader.TokenType)
        {
            case JsonTokenType.StartObject:
                var record = new DataNode(DataKind.Record, "", line);
                while (reader.Read() && reader.TokenType != JsonTokenType.EndObject)
                {
                    var key = reader.GetString()!;
                    reader.Read();
                    var value = Read(ref reader, ref lines);
                    if (record.Fields.Exists(x => x.Key == key))
                        Report(value, key, "stands here twice; only one can hold");
                    record.Fields.Add(new(key, value));
                }
                return record;
            case JsonTokenType.StartArray:
                var list = new DataNode(DataKind.List, "", line);
                while (reader.Read() && reader.TokenType != JsonTokenType.EndArray)
                    list.Items.Add(Read(ref reader, ref lines));
                return list;
            case JsonTokenType.String:
                return new DataNode(DataKind.Text, reader.GetString()!, line);
            case JsonTokenType.Number:
                return new DataNode(DataKind.Number, Encoding.UTF8.GetString(reader.ValueSpan), line);
            case JsonTokenType.True:
            case JsonTokenType.False:
                return new DataNode(DataKind.Flag, reader.TokenType == JsonTokenType.True ? "true" : "false", line);
            default:
                return new DataNode(DataKind.Null, "", line);
        }
    }

    static string Plain(string message)
    {
        var cut = message.IndexOf(" LineNumber:", StringComparison.Ordinal);
        return cut < 0 ? message : message[..cut];
    }

    /// <summary>Positions only grow while a file is read, so each byte is looked at once.</summary>
    ref struct LineCounter(ReadOnlySpan<byte> text)
    {
        readonly ReadOnlySpan<byte> text = text;
        int at;
        int line = 1;

        public int LineAt(long position)
        {
            line += text[at..(int)position].Count((byte)'\n');
            at = (int)position;
            return line;
        }
    }
}
