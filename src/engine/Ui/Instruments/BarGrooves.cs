/*
 * Paints the dark grooves under the pieces of a Bar. Of hands out one instance for each number of
 * pieces, which Bar uses both as cache key and as painter.
 */
using System.Numerics;
using SkiaSharp;

namespace Zelk.Engine;

/// <summary>What lies below a bar cut into pieces: a picture that hundreds of bars share.</summary>
sealed class BarGrooves : IPaintOnce
{
    public const float Gap = 3;

    static readonly List<BarGrooves> Known = [];

    readonly int pieces;

    BarGrooves(int pieces) => this.pieces = pieces;

    public static BarGrooves Of(int pieces)
    {
        // The index equals the number of pieces: Of(3) on an empty list adds 0 to 3.
        while (Known.Count <= pieces)
            Known.Add(new BarGrooves(Known.Count));
        return Known[pieces];
    }

    public void PaintOnce(SKCanvas canvas, Vector2 size)
    {
        // Must match the width in Bar.DrawPieces, or fills miss their grooves: 100 wide in 4
        // pieces gives 22.75.
        var width = (size.X - (Gap * (pieces - 1))) / pieces;
        using var paint = new SKPaint { IsAntialias = true };
        for (var i = 0; i < pieces; i++)
        {
            var x = i * (width + Gap);
            paint.Color = new SKColor(0, 0, 0, 168);
            canvas.DrawRoundRect(x - 1, -1, width + 2, size.Y + 2, 2, 2, paint);
            paint.Color = new SKColor(0x0d, 0x0f, 0x0a);
            canvas.DrawRoundRect(x, 0, width, size.Y, 1.5f, 1.5f, paint);
        }
    }
}
