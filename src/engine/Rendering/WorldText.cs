/*
 * Sets a text into lines, draws it with Skia into a picture and shows that on a quad. Layout and
 * picture are made when first needed and kept; a change to text, size, boldness or rim goes
 * through Change, which throws both away. Colour is apart from this: the letters are drawn white
 * and tinted by the quad's corners, so a new colour needs no new picture.
 */
using System.Numerics;
using SkiaSharp;

namespace Zelk.Engine;

/// <summary>
/// A text that stands in the world like a page seen from the object's back. Its middle is the object's place;
/// whoever wants it to face the camera turns the object.
/// </summary>
public sealed class WorldText : Renderer
{
    /// <summary>Pixels along the height of a line: enough for a text that fills a tenth of the screen.</summary>
    const float Sharpness = 48;
    /// <summary>
    /// Empty pixels on each side of the text. The rim's stroke is as wide as this and centred on
    /// the outline, so it reaches 2 pixels outwards and fits.
    /// </summary>
    const int Margin = 4;

    static readonly TextSetter Setter = new();
    static readonly Material Plain = new("Blended");

    /// <summary>
    /// The picture fills the whole page, so the coordinates never change; only positions and
    /// colours do.
    /// </summary>
    readonly Mesh page = new() { Triangles = [0, 1, 2, 2, 3, 0], Uv = [new(0, 0), new(0, 1), new(1, 1), new(1, 0)], Colors = new Color[4] };

    [NonSerialized]
    TextLayout? layout;

    /// <summary>
    /// Also the sign that the page is arranged: while it is null, Arrange builds everything again.
    /// </summary>
    [NonSerialized]
    Texture? picture;

    string text = "";
    float size = 0.6f;
    bool bold;
    bool shadow = true;
    Color color = Color.White;

    /// <summary>May hold the tags of the interface's texts.</summary>
    public string Text
    {
        get => text;
        set => Change(ref text, value);
    }

    /// <summary>The letters' size in units.</summary>
    public float Size
    {
        get => size;
        set => Change(ref size, value);
    }

    public bool Bold
    {
        get => bold;
        set => Change(ref bold, value);
    }

    /// <summary>A dark rim, so that the text can be read on any ground.</summary>
    public bool Shadow
    {
        get => shadow;
        set => Change(ref shadow, value);
    }

    public Color Color
    {
        get => color;
        set
        {
            if (color == value)
                return;
            color = value;
            Paint();
        }
    }

    /// <summary>The text's width in units.</summary>
    public float Width => Layout.Width * size / Sharpness;

    /// <summary>
    /// An empty text has no mesh, and no picture is drawn for it.
    /// </summary>
    internal override Mesh? Shape => text.Length == 0 ? null : Arrange();

    TextLayout Layout => layout ??= Setter.Set(text, new TextStyle(Sharpness, bold, false), Fonts.Standard, true, float.PositiveInfinity, 1);

    protected internal override void OnCreate()
    {
        Shadows = ShadowMode.Off;
        if (Materials.Length == 0)
            Materials = [Plain];
    }

    protected internal override void OnDestroy() => Forget();

    protected override Bounds FindBounds(in Matrix4x4 world)
    {
        // Half the text's size in units, without the picture's margin.
        var half = new Vector3(Width, Layout.Height * size / Sharpness, 0) / 2;
        return new Bounds(-half, half).Transform(world);
    }

    Mesh Arrange()
    {
        if (picture is not null)
            return page;
        picture = Draw();
        // Plain is shared by other texts, so the picture goes into this renderer's own values.
        Values.Set("_MainTex", picture);
        // One pixel is size / Sharpness units, here halved for the distance from the middle. At
        // size 0.6 that is 0.0125, so a picture 248 pixels wide reaches 1.55 units to either side.
        var half = new Vector2(picture.Width, picture.Height) * (size / Sharpness / 2);
        page.Positions = [new(-half, 0), new(-half.X, half.Y, 0), new(half, 0), new(half.X, -half.Y, 0)];
        Paint();
        return page;
    }

    void Paint()
    {
        Array.Fill(page.Colors, color);
        page.MarkChanged();
    }

    Texture Draw()
    {
        // Rounded up so that no part of a letter is cut: a width of 100.3 gives 101 + 8 = 109
        // pixels.
        var info = new SKImageInfo((int)MathF.Ceiling(Layout.Width) + (Margin * 2), (int)MathF.Ceiling(Layout.Height) + (Margin * 2), SKColorType.Rgba8888, SKAlphaType.Premul);
        using var surface = SKSurface.Create(info);
        using var rim = new SKPaint { IsAntialias = true, Color = new SKColor(0, 0, 0, 200), Style = SKPaintStyle.Stroke, StrokeWidth = Margin, StrokeJoin = SKStrokeJoin.Round };
        using var fill = new SKPaint { IsAntialias = true, Color = SKColors.White };
        // The rim comes first; the letters then cover the inner half of its stroke.
        if (shadow)
            Draw(surface.Canvas, rim);
        Draw(surface.Canvas, fill);
        using var image = surface.Snapshot();
        var pixels = new byte[info.BytesSize];
        unsafe
        {
            // Skia draws with premultiplied colours, but the bytes are read out with plain ones.
            // The array is pinned while Skia writes into it.
            fixed (byte* start = pixels)
                image.ReadPixels(info.WithAlphaType(SKAlphaType.Unpremul), (nint)start, info.RowBytes, 0, 0);
        }
        // Skia's first row is the top one, a Texture's the bottom one.
        return new Texture(info.Width, info.Height) { Bytes = Pictures.TurnOver(pixels, info.RowBytes, info.Height) };
    }

    void Draw(SKCanvas canvas, SKPaint paint)
    {
        foreach (var line in Layout.Lines)
            foreach (var piece in line.Pieces)
            {
                if (piece.Glyphs(Layout) is not { } glyphs)
                    continue;
                // Only the letters take a piece's own colour; the rim stays dark. White has to be
                // set again because the paint is reused from piece to piece. The piece's opacity
                // is dropped, leaving the corners' colour to decide it.
                if (paint.Style == SKPaintStyle.Fill)
                    paint.Color = piece.Color is { } own ? own.WithAlpha(1).ToSkia() : SKColors.White;
                // Centres each line in the widest: a line of 120 in a layout of 200 begins at 40,
                // plus the margin.
                canvas.DrawText(glyphs, Margin + ((Layout.Width - line.Width) / 2) + Layout.Left[piece.First], Margin + line.Baseline, paint);
            }
    }

    /// <summary>
    /// An equal value costs nothing. Otherwise the field is written before ShapeChanged, so
    /// whatever is built from then on sees the new value. Size comes through here too, since the
    /// page's positions depend on it.
    /// </summary>
    void Change<T>(ref T field, T value) where T : IEquatable<T>
    {
        if (field.Equals(value))
            return;
        field = value;
        Forget();
        ShapeChanged();
    }

    /// <summary>
    /// Frees layout and picture, which belong to this object. Setting both to null makes the next
    /// use build them afresh and lets this run twice without harm.
    /// </summary>
    void Forget()
    {
        layout?.Dispose();
        picture?.Destroy();
        (layout, picture) = (null, null);
    }
}
