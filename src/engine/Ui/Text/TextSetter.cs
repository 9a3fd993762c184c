/*
 * Lays out a text in stages that must run in order. Set has the text read into styled characters,
 * Shape measures them, then LineEnd and MakeLine take turns until the characters are used up. The
 * entries of placed match text.Characters one to one, and later steps index both alike. MakeLine
 * fills left before AddPieces and AddStrokes, which reads it. The next call reuses the character
 * list and placed, so one setter serves one text at a time.
 */
namespace Zelk.Engine;

/// <summary>Breaks texts into lines and gives every character its place.</summary>
sealed class TextSetter
{
    readonly RichText text = new();
    readonly List<Placed> placed = [];
    float[] left = [];

    readonly record struct Placed(FontFace Face, ushort Glyph, float Width);

    /// <summary>The whole text for a width; infinite where it must not wrap.</summary>
    public TextLayout Set(string source, TextStyle plain, string family, bool rich, float width, float lineSpacing)
    {
        text.Read(source, plain, rich);
        Shape(family);
        // Made anew for each text, because the layout keeps this array and its edges may be
        // shifted later.
        left = new float[text.Characters.Count + 1];
        var lines = new List<TextLine>();
        var (top, widest) = (0f, 0f);
        for (var first = 0; first <= text.Characters.Count;)
        {
            var end = LineEnd(first, width);
            // A break at the very end starts one more, empty line; without it the text is over.
            var line = MakeLine(first, end, top, plain, family, lineSpacing);
            lines.Add(line);
            top += line.Height;
            widest = MathF.Max(widest, line.Width);
            // "a\n" has two characters: its first line ends at 2 after a break, so the loop runs
            // once more with first at 2 and makes the empty line. An empty text stops here with
            // one line.
            if (end >= text.Characters.Count && (end == 0 || end == first || text.Characters[end - 1].Code != '\n'))
                break;
            first = end;
        }
        var places = new int[text.Characters.Count + 1];
        var glyphs = new ushort[text.Characters.Count];
        for (var i = 0; i < glyphs.Length; i++)
        {
            places[i] = text.Characters[i].Source;
            glyphs[i] = text.Characters[i].Code is ' ' or '\n' or '\t' ? TextLayout.Blank : placed[i].Glyph;
        }
        places[^1] = source.Length;
        return new TextLayout { Glyphs = glyphs, Left = left, Source = places, Lines = lines, Width = widest, Height = top };
    }

    void Shape(string family)
    {
        placed.Clear();
        var style = -1;
        var before = 0;
        FontFace face = null!;
        var look = default(TextStyle);
        foreach (var character in text.Characters)
        {
            if (character.Style != style)
            {
                style = character.Style;
                look = text.Styles[style];
                face = Fonts.Get(family, look.Bold, look.Italic);
            }
            if (character.Code == '\n')
            {
                // A break gets an entry without width, to keep the lists in step, and clears the
                // character before, so that no pair is formed across it.
                before = 0;
                placed.Add(new Placed(face, 0, 0));
                continue;
            }
            var own = Fonts.ForCharacter(face, character.Code, look.Bold, look.Italic);
            // The pair's correction goes to the width of the character before, since this one's
            // edge follows from it. Pairs count only within one face.
            if (placed.Count > 0 && ReferenceEquals(placed[^1].Face, own) && own.Between(before, character.Code) is not 0 and var closer)
                placed[^1] = placed[^1] with { Width = placed[^1].Width + (closer * look.Size) };
            before = character.Code;
            var glyph = own.Find(character.Code == '\t' ? ' ' : character.Code);
            // A tab is as wide as four blanks: with a blank of 0.25 and no spread, size 16 gives
            // 0.25 * 16 * 4 = 16.
            placed.Add(new Placed(own, glyph.Id, (glyph.Width + look.Spread) * look.Size * (character.Code == '\t' ? 4 : 1)));
        }
    }

    int LineEnd(int first, float width)
    {
        var (x, lastBreak) = (0f, -1);
        for (var i = first; i < placed.Count; i++)
        {
            var code = text.Characters[i].Code;
            if (code == '\n')
                return i + 1;
            var blank = code is ' ' or '\t';
            x += placed[i].Width;
            // Blanks may hang over the edge, and the first character stays even if too wide, so
            // that the line moves on. With characters 10 wide and a width of 35, "ab cd" reaches
            // 40 at the c and ends at 3, after the blank. Without such a place it ends right
            // before the character that is too much.
            if (x > width + 0.01f && !blank && i > first)
                return lastBreak > first ? lastBreak : i;
            if (blank || (i + 1 < placed.Count && LineBreaks.Allowed(code, text.Characters[i + 1].Code)))
                lastBreak = i + 1;
        }
        return placed.Count;
    }

    TextLine MakeLine(int first, int end, float top, TextStyle plain, string family, float lineSpacing)
    {
        var (x, width, ascent, descent) = (0f, 0f, 0f, 0f);
        var (style, face, afterTab) = (-1, default(FontFace), -1);
        for (var i = first; i < end; i++)
        {
            left[i] = x;
            x += placed[i].Width;
            var character = text.Characters[i];
            if (character.Code == '\t')
                afterTab = i + 1;
            // Only a visible character moves the width on, so blanks before a wrap do not count.
            if (character.Code is not (' ' or '\n' or '\t'))
                width = x;
            if (character.Style == style && ReferenceEquals(face, placed[i].Face))
                continue;
            (style, face) = (character.Style, placed[i].Face);
            var size = text.Styles[style].Size;
            // Whole units keep the lines of a text on whole pixels.
            ascent = MathF.Max(ascent, MathF.Round(face.Ascent * size));
            descent = MathF.Max(descent, MathF.Round(face.Descent * size));
        }
        if (end >= placed.Count)
        {
            // A text that ends in a break comes here twice; the empty last line then sets the
            // end's edge to 0.
            left[^1] = x;
            // Trailing blanks count on the last line, so that a typed blank moves the caret.
            width = x;
        }
        if (first == end)
        {
            face = Fonts.Get(family, plain.Bold, plain.Italic);
            (ascent, descent) = (MathF.Round(face.Ascent * plain.Size), MathF.Round(face.Descent * plain.Size));
        }
        // Room added by the spacing is split evenly above and below: ascent 15, descent 5 and
        // spacing 1.5 give a height of 30 and a baseline 5 + 15 = 20 below top.
        var height = (ascent + descent) * lineSpacing;
        var line = new TextLine
        {
            First = first,
            End = end,
            AfterTab = afterTab,
            Width = width,
            Top = top,
            Height = height,
            Baseline = top + ((height - ascent - descent) / 2) + ascent,
        };
        AddPieces(line);
        return line;
    }

    void AddPieces(TextLine line)
    {
        for (var i = line.First; i < line.End;)
        {
            var (start, style, face) = (i, text.Characters[i].Style, placed[i].Face);
            // A piece has one font and one colour, so it ends where the style or the face changes.
            while (i < line.End && text.Characters[i].Style == style && ReferenceEquals(placed[i].Face, face))
                i++;
            var look = text.Styles[style];
            line.Pieces.Add(new TextPiece(start, i, face.At(look.Size), look.Color));
            AddStrokes(line, start, i, look);
        }
    }

    void AddStrokes(TextLine line, int start, int end, TextStyle look)
    {
        for (var i = start; i < end; i++)
        {
            if (!text.Characters[i].Struck)
                continue;
            var from = i;
            // Struck neighbours share one stroke within a piece; the next piece starts its own,
            // with its own size and colour.
            while (i + 1 < end && text.Characters[i + 1].Struck)
                i++;
            line.Strokes.Add(new TextStroke(left[from], left[i] + placed[i].Width - left[from], -look.Size * 0.3f, MathF.Max(1, look.Size * 0.07f), look.Color));
        }
    }
}
