/*
 * Parses JSON whose values are quoted texts, objects or arrays into the sorted groups and entries
 * of a StringDataBase. A Work reads one source recursively, hands each text to Store, which
 * appends it to the common buffer, and lets Insert sort the members of a level. Pack parses all
 * three sources before it cuts the buffer to its used length, so that the three databases get the
 * same array. Positions stay valid when the buffer grows, since its contents are copied to the
 * same places.
 */
using static Zelk.Localization;

namespace Zelk;

/// <summary>
/// Turns JSON sources of quoted texts, objects and arrays into databases. Those built one after the other share
/// their characters.
/// </summary>
sealed class TableBuilder(DBOptimizator? optimizator = null)
{
    char[] data = new char[4096];
    int length;

    /// <summary>One language's file from its three sources.</summary>
    public PackedTable Pack(string strings, string texts, string textsOverride)
    {
        var parts = Array.ConvertAll([strings, texts, textsOverride], Parse);
        var all = data[..length];
        return new PackedTable(Made(parts[0], all), Made(parts[1], all), Made(parts[2], all));
    }

    /// <summary>
    /// Each call copies all characters stored so far, so a later database also carries the texts of
    /// the earlier ones.
    /// </summary>
    public StringDataBase Build(string source)
    {
        var parts = Parse(source);
        return Made(parts, data[..length]);
    }

    static StringDataBase Made((List<DBGroup> Groups, List<DBKeyValue> Entries) parts, char[] all) =>
        new(all, [.. parts.Groups], [.. parts.Entries]);

    (List<DBGroup> Groups, List<DBKeyValue> Entries) Parse(string source)
    {
        var work = new Work(this, source);
        work.Run();
        return (work.Groups, work.Entries);
    }

    DBString Store(ReadOnlySpan<char> text)
    {
        // Doubling alone may not be enough: with 4000 of 4096 characters used, a text of 5000
        // needs 9000, not 8192.
        if (length + text.Length > data.Length)
            Array.Resize(ref data, Math.Max(data.Length * 2, length + text.Length));
        // The text is copied behind the used part before the lookup, because the optimizator reads
        // from the array. If the text is known, length stays as it is and the next text overwrites
        // the copy.
        text.CopyTo(data.AsSpan(length));
        if (optimizator?.GetKey(data, length, text.Length, out var known) == true)
            return new DBString(known, (ushort)text.Length);
        optimizator?.AddKey(data, length, text.Length, length);
        length += text.Length;
        return new DBString(length - text.Length, (ushort)text.Length);
    }

    /// <summary>Equal names keep the order of the source.</summary>
    void Insert<T>(List<T> sorted, T item, Func<T, DBString> name)
    {
        // Both names are compared at the same time, so each needs its own buffer; ten characters
        // hold the digits of the largest int.
        Span<char> digits = stackalloc char[10], otherDigits = stackalloc char[10];
        var wanted = name(item).Read(data, digits);
        var (min, max) = (0, sorted.Count);
        while (min < max)
        {
            var middle = (min + max) / 2;
            // Going right on a tie puts an item behind its equals: a new b in a, b, b ends at
            // index 3.
            if (StringDataBase.Compare(name(sorted[middle]).Read(data, otherDigits), wanted) <= 0)
                min = middle + 1;
            else
                max = middle;
        }
        sorted.Insert(min, item);
    }

    sealed class Work(TableBuilder owner, string source)
    {
        readonly List<char> text = [];
        int at;
        int depth;

        public List<DBGroup> Groups { get; } = [];

        public List<DBKeyValue> Entries { get; } = [];

        public void Run()
        {
            if (Next() != '{')
                throw Wrong("'{'");
            // The root is added after all levels inside it and is therefore the last group.
            Groups.Add(ReadLevel(default, '}'));
        }

        /// <summary>Reads to the closing bracket. What a level holds is written before the level itself.</summary>
        DBGroup ReadLevel(DBString name, char close)
        {
            // Each open bracket is a recursive call, and a stack overflow could not be caught.
            if (++depth > JSon.JParser.Deepest)
                throw Wrong($"at most {JSon.JParser.Deepest} brackets inside each other");
            var groups = new List<DBGroup>();
            var entries = new List<DBKeyValue>();
            // Items of an array get numbers for names, counted apart for texts and levels: in
            // ["a", {}, "b"] the texts are 0 and 1 and the object is 0.
            var (texts, levels) = (0, 0);
            for (var next = Next(); next != close; next = Next())
            {
                if (next == ',')
                    continue;
                DBString? member = null;
                if (close == '}')
                {
                    member = next == '"' ? ReadText() : throw Wrong("a name in quotes");
                    if (Next() != ':')
                        throw Wrong("':'");
                    next = Next();
                }
                if (next == '"')
                    owner.Insert(entries, new DBKeyValue(member ?? DBString.Number(texts++), ReadText()), static x => x.key);
                else if (next is '{' or '[')
                    owner.Insert(groups, ReadLevel(member ?? DBString.Number(levels++), next == '{' ? '}' : ']'), static x => x.name);
                else
                    throw Wrong("a text in quotes, '{' or '['");
            }
            depth--;
            // The members are appended only now, because inner levels have added theirs meanwhile
            // and a range must be unbroken. For {"a":"1","b":{"c":"2"}}, c becomes entry 0 and a
            // entry 1; b is group 0 with entries 0 to 1, and the root is group 1 with entries 1 to
            // 2 and groups 0 to 1, each end exclusive.
            var (kvMin, subMin) = (entries.Count == 0 ? 0 : Entries.Count, groups.Count == 0 ? 0 : Groups.Count);
            Entries.AddRange(entries);
            Groups.AddRange(groups);
            return new DBGroup(name, kvMin, kvMin + entries.Count, subMin, subMin + groups.Count);
        }

        DBString ReadText()
        {
            text.Clear();
            for (; at < source.Length && source[at] != '"'; at++)
            {
                // An escaped character without a case of its own stands for itself, such as a
                // quote or a backslash. A backslash at the very end of the source is added as it
                // is, and the missing quote is reported below.
                if (source[at] != '\\' || ++at == source.Length)
                    text.Add(source[Math.Min(at, source.Length - 1)]);
                else
                    text.Add(source[at] switch { 'b' => '\b', 'f' => '\f', 'n' => '\n', 'r' => '\r', 't' => '\t', var other => other });
            }
            if (at++ >= source.Length)
                throw Wrong("a closing quote");
            // DBString keeps the length as a ushort, and the cast in Store would cut a longer one
            // without notice.
            if (text.Count > ushort.MaxValue)
                throw new FormatException($"The text that ends in line {Line} has {text.Count} characters; {ushort.MaxValue} fit.");
            return owner.Store(System.Runtime.InteropServices.CollectionsMarshal.AsSpan(text));
        }

        /// <summary>
        /// Takes the character it returns. An unclosed level ends here with an exception, as the
        /// loop in ReadLevel has no other check for the end.
        /// </summary>
        char Next()
        {
            while (at < source.Length && char.IsWhiteSpace(source[at]))
                at++;
            return at < source.Length ? source[at++] : throw Wrong("more text");
        }

        /// <summary>
        /// After a missing closing quote, at stands one past the end of the source.
        /// </summary>
        int Line => source.AsSpan(0, Math.Min(at, source.Length)).Count('\n') + 1;

        FormatException Wrong(string expected) => new($"Line {Line}: expected {expected}.");
    }
}
