/*
 * Turns a source text into a list of characters and a list of styles that they point into by
 * index. Read walks the text once, tries ReadTag at a '<' when tags are wanted, and stores what is
 * no tag as characters. ReadTag has Open or Close work out the style that holds from then on,
 * which is appended and becomes the current one. Styles are only appended during a read, so an
 * index already given to a character stays right. The next Read empties both lists.
 */
using System.Globalization;
using System.Text;

namespace Zelk.Engine;

/// <summary>
/// Splits a text into characters with styles. Known tags nest and vanish, a stray closing tag vanishes too,
/// and any other "&lt;...&gt;" stays as typed.
/// </summary>
public sealed class RichText
{
    const int StrikeMark = 0x336;

    /// <summary>
    /// Tags not yet closed, the innermost last: the first letter of the name in lower case, and the
    /// index of the style that held before the tag.
    /// </summary>
    readonly List<(char Kind, int Style)> open = [];

    public List<StyledCharacter> Characters { get; } = [];

    /// <summary>What the characters refer to; the first is the plain one.</summary>
    public List<TextStyle> Styles { get; } = [];

    public void Read(string text, TextStyle plain, bool rich)
    {
        Characters.Clear();
        Styles.Clear();
        open.Clear();
        Styles.Add(plain);
        var style = 0;
        for (var i = 0; i < text.Length;)
        {
            if (rich && text[i] == '<' && ReadTag(text, i, ref style) is > 0 and var length)
            {
                i += length;
                continue;
            }
            // A short way for common characters, which need no decoding; the strike mark and
            // control characters fall through to Add.
            if (text[i] is >= ' ' and < (char)StrikeMark)
            {
                Characters.Add(new StyledCharacter(text[i], i++, style, false));
                continue;
            }
            // Half a surrogate pair becomes the replacement character; it still uses up one place,
            // so the loop goes on.
            if (Rune.DecodeFromUtf16(text.AsSpan(i), out var rune, out var used) != System.Buffers.OperationStatus.Done)
                rune = Rune.ReplacementChar;
            Add(rune.Value, i, style);
            i += used;
        }
    }

    void Add(int code, int source, int style)
    {
        if (code == '\r')
            return;
        // The mark strikes the character before it and takes no entry of its own, so Source can
        // skip places; with nothing before it, it is dropped.
        if (code == StrikeMark)
        {
            if (Characters.Count > 0)
                Characters[^1] = Characters[^1] with { Struck = true };
            return;
        }
        if (code < ' ' && code is not ('\n' or '\t'))
            return;
        Characters.Add(new StyledCharacter(code, source, style, false));
    }

    /// <summary>The tag's length, or 0 when this is none.</summary>
    int ReadTag(string text, int at, ref int style)
    {
        var end = text.IndexOf('>', at);
        // At most 31 characters fit between the brackets, so a lone '<' does not reach for a far
        // '>'.
        if (end < 0 || end - at > 32)
            return 0;
        var tag = text.AsSpan(at + 1, end - at - 1);
        var length = end - at + 1;
        if (tag.StartsWith("/"))
            return Close(tag[1..], ref style) ? length : 0;
        if (Open(tag, Styles[style]) is not { } opened)
            return 0;
        open.Add((char.ToLowerInvariant(tag[0]), style));
        Styles.Add(opened);
        style = Styles.Count - 1;
        return length;
    }

    bool Close(ReadOnlySpan<char> name, ref int style)
    {
        if (!Is(name, "b") && !Is(name, "i") && !Is(name, "size") && !Is(name, "color"))
            return false;
        var kind = char.ToLowerInvariant(name[0]);
        for (var i = open.Count - 1; i >= 0; i--)
        {
            if (open[i].Kind != kind)
                continue;
            // What was opened inside and not yet closed goes on.
            var inner = open.GetRange(i + 1, open.Count - i - 1);
            var last = Styles[style];
            var before = Styles[open[i].Style];
            open.RemoveAt(i);
            // Only the closed tag's own property goes back. With a plain style 0, opening b adds
            // style 1, bold, and opening i adds 2, bold and italic; closing b then adds 3, which
            // is italic alone.
            Styles.Add(kind switch
            {
                'b' => last with { Bold = before.Bold },
                'i' => last with { Italic = before.Italic },
                's' => last with { Size = inner.Exists(x => x.Kind == 's') ? last.Size : before.Size },
                _ => last with { Color = inner.Exists(x => x.Kind == 'c') ? last.Color : before.Color },
            });
            style = Styles.Count - 1;
            break;
        }
        return true;
    }

    static TextStyle? Open(ReadOnlySpan<char> tag, TextStyle now)
    {
        if (Is(tag, "b"))
            return now with { Bold = true };
        if (Is(tag, "i"))
            return now with { Italic = true };
        // NumberStyles.None takes digits only: "size=20" works, while "size=-3", "size=1.5" and
        // "size=1000" give null and stay as typed.
        if (tag.StartsWith("size=", StringComparison.OrdinalIgnoreCase))
            return int.TryParse(tag[5..], NumberStyles.None, CultureInfo.InvariantCulture, out var size) && size is > 0 and < 1000
                ? now with { Size = size }
                : null;
        if (!tag.StartsWith("color=", StringComparison.OrdinalIgnoreCase))
            return null;
        var value = tag[6..];
        if (value.StartsWith("#"))
            return Color.TryParse(value, out var color) ? now with { Color = Ui.Theme.Ink(value, color) } : null;
        return Named(value) is { } named ? now with { Color = named } : null;
    }

    // Muted like the rest of the interface, so that they can be read on its dark panels.
    static Color? Named(ReadOnlySpan<char> name) =>
        Is(name, "red") ? new Color(0.94f, 0.33f, 0.27f)
        : Is(name, "green") ? new Color(0.5f, 0.8f, 0.38f)
        : Is(name, "black") ? Color.Black
        : null;

    static bool Is(ReadOnlySpan<char> text, string name) => text.Equals(name, StringComparison.OrdinalIgnoreCase);
}
