using System.Numerics;
using SkiaSharp;

namespace Zelk.Engine;

/// <summary>How a picture appears as its fill amount grows.</summary>
public enum FillWay
{
    Right,
    Left,
    Up,
    Down,

    /// <summary>Clockwise from the top.</summary>
    Round,
}

/// <summary>A sprite, or a plain rectangle of its colour.</summary>
public sealed class Picture : Graphic, IMeasured
{
    [NonSerialized]
    SKPath? wedge;
    [NonSerialized]
    Vector3 wedgeOf;
    [NonSerialized]
    ShadedPicture? shaded;

    public Sprite? Sprite { get; set; }

    /// <summary>Tints the picture with its "_Color", and draws it through its shader if that is one for pictures, such as "Map".</summary>
    public Material? Material { get; set; }

    /// <summary>Fits the sprite into the rectangle without stretching it.</summary>
    public bool KeepAspect { get; set; }

    /// <summary>Fills the rectangle without stretching the sprite, whose edges may be cut.</summary>
    public bool Cover { get; set; }

    /// <summary>Keeps only the sprite's shape, in the picture's colour: for signs.</summary>
    public bool Silhouette { get; set; }

    public float FillAmount { get; set; } = 1;

    public FillWay FillWay { get; set; }

    /// <summary>Rounded corners of a plain rectangle.</summary>
    public float Radius { get; set; }

    /// <summary>Makes the rectangle as large as the sprite.</summary>
    public void SetNativeSize()
    {
        if (Sprite != null)
            Rect.Size = Sprite.Size;
    }

    // A picture has no say in layouts: it takes the size its rectangle has.
    LayoutSize IMeasured.Measure(int axis) => new(-1, -1);

    protected internal override void Draw(UiPainter painter, Vector2 size)
    {
        if (FillAmount <= 0)
            return;
        var clipped = FillAmount < 1;
        if (clipped)
        {
            painter.Canvas.Save();
            ClipToFill(painter.Canvas, size);
        }
        var color = Color * Tint;
        if (Material != null && Material.Has("_Color"))
            color *= Material.Color;
        if (Sprite == null)
            painter.Box(0, 0, size.X, size.Y, color, Radius);
        else
            DrawSprite(painter, Sprite, size, color);
        if (clipped)
            painter.Canvas.Restore();
    }

    void DrawSprite(UiPainter painter, Sprite sprite, Vector2 size, Color color)
    {
        var place = SKRect.Create(0, 0, size.X, size.Y);
        if (KeepAspect && sprite.Size is { X: > 0, Y: > 0 } own)
        {
            var fit = own * MathF.Min(size.X / own.X, size.Y / own.Y);
            place = SKRect.Create((size.X - fit.X) / 2, (size.Y - fit.Y) / 2, fit.X, fit.Y);
        }
        if (Material != null && PictureShader.Find(Material.Shader.Name) is { } shader)
        {
            DrawThrough(shader, painter, sprite, place, color);
            return;
        }
        if (sprite.Texture is VectorTexture drawing)
        {
            painter.Canvas.Save();
            painter.Canvas.Translate(MathF.Round(place.Left), MathF.Round(place.Top));
            painter.Cached(drawing, 0, new Vector2(place.Width, place.Height), 0, drawing, color, Silhouette);
            painter.Canvas.Restore();
            return;
        }
        var part = sprite.Rectangle;
        if (Cover && place is { Width: > 0, Height: > 0 })
        {
            var shown = new Vector2(place.Width, place.Height) * MathF.Min(part.Z / place.Width, part.W / place.Height);
            part = new Vector4(part.X + ((part.Z - shown.X) / 2), part.Y + ((part.W - shown.Y) / 2), shown.X, shown.Y);
        }
        var top = sprite.Texture.Height - part.Y - part.W;
        var from = SKRect.Create(part.X, top, part.Z, part.W);
        if (sprite.Border == Vector4.Zero)
            painter.Image(sprite.Texture, from, place, color, Silhouette);
        else
            DrawBordered(painter, sprite, from, place, color);
    }

    void DrawThrough(PictureShader shader, UiPainter painter, Sprite sprite, SKRect place, Color color)
    {
        shaded ??= new ShadedPicture();
        var result = shaded.Get(shader, sprite, new Vector2(place.Width, place.Height), Material!);
        painter.Canvas.Save();
        painter.Canvas.Translate(place.Left, place.Top);
        painter.Box(place.Width, place.Height, result, color);
        painter.Canvas.Restore();
    }

    /// <summary>Corners keep their size, edges stretch along one side, the middle along both.</summary>
    void DrawBordered(UiPainter painter, Sprite sprite, SKRect from, SKRect to, Color color)
    {
        var border = sprite.Border;
        var shrink = MathF.Min(1, MathF.Min(to.Width / MathF.Max(1, border.X + border.Z), to.Height / MathF.Max(1, border.Y + border.W)));
        Span<float> fromX = [from.Left, from.Left + border.X, from.Right - border.Z, from.Right];
        Span<float> fromY = [from.Top, from.Top + border.W, from.Bottom - border.Y, from.Bottom];
        Span<float> toX = [to.Left, to.Left + (border.X * shrink), to.Right - (border.Z * shrink), to.Right];
        Span<float> toY = [to.Top, to.Top + (border.W * shrink), to.Bottom - (border.Y * shrink), to.Bottom];
        for (var x = 0; x < 3; x++)
            for (var y = 0; y < 3; y++)
                if (toX[x + 1] > toX[x] && toY[y + 1] > toY[y])
                    painter.Image(
                        sprite.Texture,
                        new SKRect(fromX[x], fromY[y], fromX[x + 1], fromY[y + 1]),
                        new SKRect(toX[x], toY[y], toX[x + 1], toY[y + 1]),
                        color,
                        Silhouette);
    }

    /// <summary>Kept until the amount changes, since it is asked for in every frame.</summary>
    SKPath Wedge(Vector2 size, float amount)
    {
        var wanted = new Vector3(size, amount);
        if (wedge is not null && wedgeOf == wanted)
            return wedge;
        using var shape = new SKPathBuilder();
        var reach = size.X + size.Y;
        shape.MoveTo(size.X / 2, size.Y / 2);
        shape.ArcTo(SKRect.Create((size.X / 2) - reach, (size.Y / 2) - reach, reach * 2, reach * 2), -90, 360 * amount, false);
        shape.Close();
        wedge?.Dispose();
        wedgeOf = wanted;
        return wedge = shape.Detach();
    }

    void ClipToFill(SKCanvas canvas, Vector2 size)
    {
        var amount = Maths.Clamp01(FillAmount);
        if (FillWay == FillWay.Round)
        {
            canvas.ClipPath(Wedge(size, amount), SKClipOperation.Intersect, true);
            return;
        }
        canvas.ClipRect(FillWay switch
        {
            FillWay.Left => new SKRect(size.X * (1 - amount), 0, size.X, size.Y),
            FillWay.Up => new SKRect(0, size.Y * (1 - amount), size.X, size.Y),
            FillWay.Down => new SKRect(0, 0, size.X, size.Y * amount),
            _ => new SKRect(0, 0, size.X * amount, size.Y),
        });
    }
}
