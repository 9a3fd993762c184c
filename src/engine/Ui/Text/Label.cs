using System.Numerics;
using System.Text;

namespace Zelk.Engine;

/// <summary>A text, plain or with tags. Setting what is already there costs nothing.</summary>
public sealed partial class Label : Graphic, IMeasured
{
    static readonly TextSetter Setter = new();

    string text = "";
    string font = "";
    float fontSize = 16;
    float lineSpacing = 1;
    float spread;
    bool bold;
    bool italic;
    bool rich = true;
    bool wrap;
    bool shrinks;
    bool table;
    int columns = 1;

    public Label()
    {
        CatchesPointer = false;
        Color = new Color(0.922f, 0.890f, 0.792f);
    }

    public string Text
    {
        get => text;
        set => Set(ref text, value ?? "");
    }

    /// <summary>A family in the system's font list; empty for the game's own.</summary>
    public string Font
    {
        get => font;
        set => Set(ref font, value);
    }

    public float FontSize
    {
        get => fontSize;
        set => Set(ref fontSize, MathF.Max(1, value));
    }

    public bool Bold
    {
        get => bold;
        set => Set(ref bold, value);
    }

    public bool Italic
    {
        get => italic;
        set => Set(ref italic, value);
    }

    /// <summary>Whether tags such as &lt;b&gt; are read; off shows them as typed.</summary>
    public bool Rich
    {
        get => rich;
        set => Set(ref rich, value);
    }

    /// <summary>Breaks lines at the rectangle's width.</summary>
    public bool Wrap
    {
        get => wrap;
        set => Set(ref wrap, value);
    }

    /// <summary>Takes smaller letters where a word is wider than the rectangle, or all of a text that doesn't wrap.</summary>
    public bool Shrinks
    {
        get => shrinks;
        set => Set(ref shrinks, value);
    }

    /// <summary>What follows a tab stands at the right edge, like the figures of a table.</summary>
    public bool Table
    {
        get => table;
        set => Set(ref table, value);
    }

    /// <summary>Spreads the lines over so many columns, the first ones in the first.</summary>
    public int Columns
    {
        get => columns;
        set => Set(ref columns, Math.Max(1, value));
    }

    /// <summary>In parts of the typeface's own line height.</summary>
    public float LineSpacing
    {
        get => lineSpacing;
        set => Set(ref lineSpacing, value);
    }

    /// <summary>Room between letters, in parts of the size: headings bear a little.</summary>
    public float Spread
    {
        get => spread;
        set => Set(ref spread, value);
    }

    /// <summary>Where in the rectangle the text stands.</summary>
    public Anchor Align { get; set; } = Anchor.Left;

    /// <summary>A dark rim, for texts over the world and over pictures.</summary>
    public bool Shadow { get; set; }

    /// <summary>A small plate behind the text, for numbers on pictures.</summary>
    public Color Plate { get; set; } = Color.Clear;

    /// <summary>The width of the longest line without wrapping.</summary>
    public float PreferredWidth => MathF.Ceiling(Natural().Width);

    /// <summary>The height at the rectangle's present width.</summary>
    public float PreferredHeight => Current(Rect.Size.X).Height;

    public int LineCount => Current(Rect.Size.X).Lines.Count;

    /// <summary>Whether the label's own typeface has a character, without help from others.</summary>
    public bool HasCharacter(char character) => Fonts.Get(font, bold, italic).Has(character);

    /// <summary>Whether a character can be shown at all.</summary>
    public bool CanShow(Rune character) => Fonts.ForCharacter(Fonts.Get(font, bold, italic), character.Value, bold, italic).Has(character.Value);

    LayoutSize IMeasured.Measure(int axis)
    {
        if (axis == 1)
            return LayoutSize.Fixed(PreferredHeight);
        // A wrapping text bears being narrow.
        return new LayoutSize(wrap || shrinks ? MathF.Min(PreferredWidth, fontSize * 2) : PreferredWidth, PreferredWidth);
    }

    protected internal override void OnEnable() => Rect.MarkLayout();

    protected internal override void OnDestroy() => Forget();

    protected internal override float Spill
    {
        get
        {
            var layout = Current(Rect.Size.X);
            return 8 + MathF.Max(0, MathF.Max(layout.Width - Rect.Size.X, layout.Height - Rect.Size.Y));
        }
    }

    protected internal override void Draw(UiPainter painter, Vector2 size)
    {
        if (text.Length == 0)
            return;
        var layout = Current(size.X);
        if (Plate.A > 0)
            painter.Plate(layout, size, Align, Plate);
        painter.Text(layout, size, Align, Color * Tint, Shadow);
    }

    void Set<T>(ref T field, T value) where T : IEquatable<T>
    {
        if (field.Equals(value))
            return;
        field = value;
        Forget();
        Rect?.MarkLayout();
    }
}
