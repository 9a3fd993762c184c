/*
 * Writes text as quoted string content: the run up to the next character in Escaped is copied in
 * one piece, then that character goes out behind a backslash.
 */
using System.Buffers;
using System.Text;

namespace JSon;

static class JWriter
{
    public const string Indent = "   ";

    static readonly SearchValues<char> Escaped = SearchValues.Create("\\\"\b\t\n\f\r");

    public static void AppendQuoted(StringBuilder builder, string text)
    {
        builder.Append('"');
        AppendEscaped(builder, text);
        builder.Append('"');
    }

    public static void AppendEscaped(StringBuilder builder, ReadOnlySpan<char> text)
    {
        for (var at = text.IndexOfAny(Escaped); at >= 0; at = text.IndexOfAny(Escaped))
        {
            // Control characters become their letter while quote and backslash stay themselves: a
            // tab gives \t, a quote gives \".
            builder.Append(text[..at]).Append('\\').Append(text[at] switch
            {
                '\b' => 'b',
                '\t' => 't',
                '\n' => 'n',
                '\f' => 'f',
                '\r' => 'r',
                var other => other,
            });
            text = text[(at + 1)..];
        }
        builder.Append(text);
    }
}
