using System.Numerics;
using SkiaSharp;

namespace Zelk.Engine;

/// <summary>The sign of a list that opens: it points down, and up while its control is the selected one.</summary>
public sealed class Arrow : Graphic, IStateLook, IPaintOnce
{
    public Arrow() => CatchesPointer = false;

    public bool PointsUp { get; set; }

    /// <summary>Off for one that tells a direction.</summary>
    public bool Turns { get; set; } = true;

    public void Show(FrameState state, float seconds) => PointsUp = Turns && state == FrameState.Selected;

    protected internal override void Draw(UiPainter painter, Vector2 size) =>
        painter.Cached(typeof(Arrow), PointsUp ? 1 : 0, size, 1, this, Color * Tint, silhouette: true);

    void IPaintOnce.PaintOnce(SKCanvas canvas, Vector2 size)
    {
        canvas.Scale(size.X / 14, size.Y / 14);
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Style = SKPaintStyle.Stroke,
            StrokeWidth = 2.2f,
            StrokeCap = SKStrokeCap.Round,
            StrokeJoin = SKStrokeJoin.Round,
            Color = SKColors.White,
        };
        using var builder = new SKPathBuilder();
        var (ends, tip) = PointsUp ? (9, 4) : (5, 10);
        builder.MoveTo(2, ends);
        builder.LineTo(7, tip);
        builder.LineTo(12, ends);
        using var path = builder.Detach();
        canvas.DrawPath(path, paint);
    }
}
