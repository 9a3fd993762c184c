/*
 * Draws one frame in layers, from back to front: glow, shadow, fill, wash, shade and light lines,
 * grips and edge. Paint makes one antialiased SKPaint and hands it on to PaintTop and PaintGrips;
 * its settings carry over from layer to layer, so each step must set what it needs. Layers whose
 * alpha or strength is 0 are skipped, except the fill.
 */
using SkiaSharp;

namespace Zelk.Engine;

/// <summary>Paints buttons, cells, knobs and grooves from their looks.</summary>
static class FramePainter
{
    static readonly SKColor Light = new(0xff, 0xf3, 0xcf);

    /// <summary>Room for shadows and glows.</summary>
    public const float Margin = 14;

    public static void Paint(SKCanvas canvas, float width, float height, FrameLook look, StateLook state, float cut)
    {
        using var outline = Outline.Make(width, height, cut, look.Round);
        using var paint = new SKPaint { IsAntialias = true };
        if (state.Glow.A > 0)
            SoftEdge.Paint(canvas, width, height, cut, look.Round, state.Glow.ToSkia(), 3.2f, 0);
        if (state.Shadow > 0)
            SoftEdge.Paint(canvas, width, height, cut, look.Round, SKColors.Black.WithAlpha(Color.ToByte(state.Shadow)), 3.2f, 2.5f);

        using (var shader = state.Fill.ToShader(width, height))
        {
            paint.Shader = shader;
            // With a shader set, only the alpha of this colour counts; it fades the whole fill.
            paint.Color = SKColors.Black.WithAlpha(Color.ToByte(state.Opacity));
            canvas.DrawPath(outline, paint);
            // The wash needs a plain colour, and the shader is disposed at the end of this block.
            paint.Shader = null;
        }
        if (state.Wash.A > 0)
        {
            paint.Color = state.Wash.ToSkia();
            canvas.DrawPath(outline, paint);
        }

        paint.Style = SKPaintStyle.Stroke;
        PaintTop(canvas, width, height, look, state, cut, paint);
        if (look.Grips > 0 && state.Grip.A > 0)
            PaintGrips(canvas, width, height, look, state, paint);
        if (state.Edge.A <= 0 || state.EdgeWidth <= 0)
            return;
        using var edge = Outline.Make(width, height, cut, look.Round, 0.75f);
        // A dash needs at least an on and an off length; with fewer the edge is solid.
        using var dash = state.Dash.Length > 1 ? SKPathEffect.CreateDash(state.Dash, 0) : null;
        paint.PathEffect = dash;
        paint.StrokeWidth = state.EdgeWidth;
        paint.Color = state.Edge.ToSkia();
        canvas.DrawPath(edge, paint);
    }

    static void PaintTop(SKCanvas canvas, float width, float height, FrameLook look, StateLook state, float cut, SKPaint paint)
    {
        var right = width - look.Round;
        if (state.TopShade > 0)
        {
            paint.StrokeWidth = state.ShadeWidth;
            paint.Color = SKColors.Black.WithAlpha(Color.ToByte(state.TopShade));
            // The offset keeps the line's upper edge at 0.8: a ShadeWidth of 2 puts its middle at
            // 1.8, so it covers 0.8 to 2.8.
            canvas.DrawLine(cut, 0.8f + (state.ShadeWidth / 2), right, 0.8f + (state.ShadeWidth / 2), paint);
        }
        paint.StrokeWidth = 1;
        if (state.TopLight > 0)
        {
            paint.Color = Light.WithAlpha(Color.ToByte(state.TopLight));
            canvas.DrawLine(cut + 1, 2, right - 1, 2, paint);
        }
        if (state.BottomLight > 0)
        {
            paint.Color = Light.WithAlpha(Color.ToByte(state.BottomLight));
            // The ends swap against the top lines, as the lower cut is on the right: Round on the
            // left, cut on the right.
            canvas.DrawLine(look.Round + 1, height - 1.6f, width - cut - 1, height - 1.6f, paint);
        }
    }

    static void PaintGrips(SKCanvas canvas, float width, float height, FrameLook look, StateLook state, SKPaint paint)
    {
        paint.StrokeWidth = 1.5f;
        paint.Color = state.Grip.ToSkia();
        var length = look.Grips == 1 ? 10 : 8;
        for (var i = 0; i < look.Grips; i++)
        {
            // Centres the lines, 3 apart: in a width of 60, three stand at 27, 30 and 33, and two
            // at 28.5 and 31.5.
            var x = (width / 2) + ((i - ((look.Grips - 1) / 2f)) * 3);
            canvas.DrawLine(x, (height - length) / 2, x, (height + length) / 2, paint);
        }
    }
}
