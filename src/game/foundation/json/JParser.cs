using System.Buffers;
using System.Globalization;

namespace JSon;

/// <summary>
/// Reads the text form. It forgives nearly everything: bare words are texts, brackets need not match in kind,
/// and empty values are left out.
/// </summary>
public static class JParser
{
    /// <summary>
    /// Nothing that the game writes is a tenth as deep. All who walk a tree call themselves for each level of it, and no
    /// error that can be caught tells of too many.
    /// </summary>
    public const int Deepest = 1000;

    static readonly SearchValues<char> EndOfQuotedRun = SearchValues.Create("\"\\\r\n");

    /// <summary>The root node, or none when the text opens no bracket.</summary>
    /// <param name="emptyToo">Keeps a value that is "", for tables in which nothing is an answer.</param>
    public static JNode? Parse(string text, bool emptyToo = false)
    {
        using var work = new Work(emptyToo);
        return work.Run(text);
    }

    public static JNode? ParseFromFile(string fileName) => Parse(File.ReadAllText(fileName));

    /// <summary>For what the game itself has written: none when the file ends too early, since it has lost something then.</summary>
    public static JNode? ParseWholeFile(string fileName)
    {
        using var work = new Work(emptyToo: false);
        return work.Run(File.ReadAllText(fileName)) is { } root && work.IsClosed ? root : null;
    }

    sealed class Work(bool emptyToo) : IDisposable
    {
        readonly Stack<JNode> open = new();
        readonly SharedTexts texts = new();
        char[] token = ArrayPool<char>.Shared.Rent(1024);
        int length;
        JNode? current;
        string key = "";

        /// <summary>The value that is read stood in quotes.</summary>
        bool isText;

        public bool IsClosed => open.Count == 0;

        public JNode? Run(ReadOnlySpan<char> text)
        {
            var quoted = false;
            for (var i = 0; i < text.Length; i++)
            {
                if (quoted)
                {
                    var run = text[i..].IndexOfAny(EndOfQuotedRun);
                    Append(run < 0 ? text[i..] : text.Slice(i, run));
                    if (run < 0)
                        break;
                    i += run;
                    if (text[i] == '"')
                        quoted = false;
                    else if (text[i] == '\\')
                        i = ReadEscape(text, i + 1);
                    continue;
                }
                switch (text[i])
                {
                    case '"':
                        quoted = isText = true;
                        break;
                    case '{':
                        Open(new JObject());
                        break;
                    case '[':
                        Open(new JArray());
                        break;
                    case '}' or ']':
                        Close();
                        break;
                    case ':':
                        key = Take();
                        isText = false;
                        break;
                    case ',':
                        AddToken(key);
                        break;
                    case ' ' or '\t' or '\r' or '\n':
                        break;
                    case '\\':
                        i++;
                        break;
                    default:
                        Append(text.Slice(i, 1));
                        break;
                }
            }
            return quoted ? throw new FormatException("JSON Parse: Quotation marks seems to be messed up.") : current;
        }

        public void Dispose() => ArrayPool<char>.Shared.Return(token);

        void Open(JNode container)
        {
            if (open.Count == Deepest)
                throw new FormatException($"JSON Parse: More than {Deepest} brackets inside each other.");
            var name = key.AsSpan().Trim();
            if (current is JArray)
                current.Add(container);
            else if (current is not null && name.Length > 0)
                current.Add(name.Length == key.Length ? key : name.ToString(), container);
            open.Push(container);
            current = container;
            (length, key, isText) = (0, "", false);
        }

        void Close()
        {
            if (open.Count == 0)
                throw new FormatException("JSON Parse: Too many closing brackets");
            open.Pop();
            AddToken(key.Trim());
            if (open.TryPeek(out var around))
                current = around;
        }

        void AddToken(string name)
        {
            var isThere = length > 0 || (isText && emptyToo);
            if (isThere && current is JArray)
                current.Add(new JData(Take()));
            else if (isThere && current is not null && name.Length > 0)
                current.Add(name, new JData(Take()));
            (length, key, isText) = (0, "", false);
        }

        int ReadEscape(ReadOnlySpan<char> text, int at)
        {
            if (at >= text.Length)
                return at;
            if (text[at] == 'u')
            {
                if (at + 4 >= text.Length || !ushort.TryParse(text.Slice(at + 1, 4), NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var code))
                    throw new FormatException("JSON Parse: a \\u escape needs four hexadecimal digits.");
                Append([(char)code]);
                return at + 4;
            }
            Append([text[at] switch { 'b' => '\b', 'f' => '\f', 'n' => '\n', 'r' => '\r', 't' => '\t', var other => other }]);
            return at;
        }

        void Append(ReadOnlySpan<char> part)
        {
            if (length + part.Length > token.Length)
            {
                var larger = ArrayPool<char>.Shared.Rent((length + part.Length) * 2);
                token.AsSpan(0, length).CopyTo(larger);
                ArrayPool<char>.Shared.Return(token);
                token = larger;
            }
            part.CopyTo(token.AsSpan(length));
            length += part.Length;
        }

        string Take()
        {
            var text = texts.Get(token.AsSpan(0, length));
            length = 0;
            return text;
        }
    }
}
