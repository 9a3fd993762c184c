/*
 * Finds pair distances by shaping two characters with HarfBuzz and comparing the first one's
 * advance with its plain width. FontFace creates this at the first pair it needs. Without a font
 * stream, font stays null and distances are 0.
 */
using System.Runtime.InteropServices;
using HarfBuzzSharp;
using Buffer = HarfBuzzSharp.Buffer;

namespace Zelk.Engine;

/// <summary>The distances that a typeface gives to pairs such as "To", each looked up once.</summary>
sealed class Kerning
{
    /// <summary>Latin, Greek and Cyrillic end here; later scripts have no such pairs.</summary>
    public const int End = 0x530;

    readonly Dictionary<int, float> pairs = [];
    readonly FontFace face;
    readonly Font? font;
    readonly float unit;

    public Kerning(FontFace face)
    {
        this.face = face;
        using var stream = face.Typeface.OpenStream(out var index);
        if (stream is null)
            return;
        var bytes = new byte[stream.Length];
        stream.Read(bytes, bytes.Length);
        // The blob's release callback frees this memory once HarfBuzz drops its last reference;
        // the face holds one beyond this method.
        var memory = Marshal.AllocHGlobal(bytes.Length);
        Marshal.Copy(bytes, 0, memory, bytes.Length);
        using var blob = new Blob(memory, bytes.Length, MemoryMode.ReadOnly, () => Marshal.FreeHGlobal(memory));
        var source = new Face(blob, index);
        unit = source.UnitsPerEm;
        font = new Font(source);
        font.SetFunctionsOpenType();
    }

    public float Between(int first, int second)
    {
        if (font is null)
            return 0;
        // Both characters lie below End, so 16 bits hold each: "To" gives 0x54006F.
        var key = (first << 16) | second;
        if (!pairs.TryGetValue(key, out var distance))
            pairs[key] = distance = Measure(font, first, second);
        return distance;
    }

    float Measure(Font with, int first, int second)
    {
        using var buffer = new Buffer();
        buffer.AddCodepoints([first, second]);
        buffer.GuessSegmentProperties();
        // Ligatures are off, lest two letters merge into one glyph.
        with.Shape(buffer, new Feature(new Tag('l', 'i', 'g', 'a'), 0));
        var places = buffer.GetGlyphPositionSpan();
        // With 1000 units per em, an advance of 520 against a width of 0.6 gives -0.08, so closer.
        return places.Length == 2 ? (places[0].XAdvance / unit) - face.Find(first).Width : 0;
    }
}
