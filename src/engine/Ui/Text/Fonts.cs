/*
 * Finds typefaces through the system's font manager and keeps a FontFace for each request. Get
 * answers for a family and style; ForCharacter takes such a face and looks for a helper where it
 * lacks a character. Entries stay for good, so glyph widths and kerning gathered in a face are
 * reused.
 */
using SkiaSharp;

namespace Zelk.Engine;

/// <summary>Finds typefaces in the system's list, and for each character one that has it.</summary>
static class Fonts
{
    public const string Standard = "Noto Sans";

    static readonly Dictionary<(string Family, bool Bold, bool Italic), FontFace> Faces = [];
    static readonly Dictionary<(int Character, bool Bold, bool Italic), FontFace> Helpers = [];
    static readonly Dictionary<nint, FontFace> ByTypeface = [];
    // Chinese first: the same characters look different in Japanese.
    static readonly string[] Languages = ["zh-Hans", "en"];

    public static FontFace Get(string family, bool bold, bool italic)
    {
        if (Faces.TryGetValue((family, bold, italic), out var face))
            return face;
        // An unknown family ends at the standard one or the platform's default. It is kept under
        // the name asked for, so the search isn't repeated.
        var typeface = SKFontManager.Default.MatchFamily(family.Length == 0 ? Standard : family, Style(bold, italic))
            ?? SKFontManager.Default.MatchFamily(Standard, Style(bold, italic))
            ?? SKTypeface.Default;
        // Letters are slanted artificially only if italics were asked for and the typeface found
        // has none.
        return Faces[(family, bold, italic)] = new FontFace(typeface, italic && !typeface.IsItalic);
    }

    /// <summary>The face itself, or another installed one that has the character.</summary>
    public static FontFace ForCharacter(FontFace face, int character, bool bold, bool italic)
    {
        // Characters below 0x250 stay with the given face without a check, which spares common
        // letters the lookup.
        if (character < 0x250 || face.Has(character))
            return face;
        if (Helpers.TryGetValue((character, bold, italic), out var helper))
            return helper;
        var typeface = SKFontManager.Default.MatchCharacter(Standard, Style(bold, italic), Languages, character);
        helper = typeface is null ? face : Shared(typeface, italic);
        return Helpers[(character, bold, italic)] = helper;
    }

    static FontFace Shared(SKTypeface typeface, bool italic)
    {
        // Characters found in a typeface with the same handle share one face and its measured
        // glyphs.
        if (!ByTypeface.TryGetValue(typeface.Handle, out var face))
            ByTypeface[typeface.Handle] = face = new FontFace(typeface, italic && !typeface.IsItalic);
        return face;
    }

    static SKFontStyle Style(bool bold, bool italic) => new(
        bold ? SKFontStyleWeight.Bold : SKFontStyleWeight.Normal,
        SKFontStyleWidth.Normal,
        italic ? SKFontStyleSlant.Italic : SKFontStyleSlant.Upright);
}
