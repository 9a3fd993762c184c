/*
 * Smooths a picture, held row by row as an array of colours, by averaging around each pixel in
 * eight sectors. Touches lays out the disc of neighbours once per call, with a sector and a weight
 * for each. Stroke then walks that table for each pixel, gathers a mean and a spread per sector,
 * and blends the means so that the evenest sectors count most. Rows run in parallel, which works
 * because each writes only its own part of a new array while the input is just read.
 */
using System.Numerics;

namespace Zelk.Paintings;

/// <summary>
/// Lays paint like a brush: of eight directions around each point, the colour of the most even one is taken. Areas
/// become flat strokes and edges stay sharp.
/// </summary>
static class Brush
{
    const int Directions = 8;
    const float Sharpness = 8;

    public static Vector3[] Stroke(Vector3[] pixels, int width, int height, int radius)
    {
        var touches = Touches(radius);
        var painted = new Vector3[pixels.Length];
        Parallel.For(0, height, y =>
        {
            Span<Vector3> sums = stackalloc Vector3[Directions], squares = stackalloc Vector3[Directions];
            for (var x = 0; x < width; x++)
            {
                sums.Clear();
                squares.Clear();
                foreach (var (dx, dy, direction, weight) in touches)
                {
                    // Beyond the rim the nearest edge pixel is read again, so all sectors stay
                    // filled in the corners too.
                    var color = pixels[(Math.Clamp(y + dy, 0, height - 1) * width) + Math.Clamp(x + dx, 0, width - 1)];
                    sums[direction] += color * weight;
                    squares[direction] += color * color * weight;
                }
                var (total, weights) = (Vector3.Zero, 0f);
                for (var i = 0; i < Directions; i++)
                {
                    // The weights of a sector sum to 1, so this is its variance: mean of squares
                    // less square of mean. Abs catches tiny negatives from rounding, which would
                    // turn the root below into NaN.
                    var spread = Vector3.Abs(squares[i] - (sums[i] * sums[i]));
                    // The power is 4: a deviation of 1/255 gives weight 1/2, one of 2/255 only
                    // 1/17.
                    var weight = 1 / (1 + MathF.Pow(255 * MathF.Sqrt(spread.X + spread.Y + spread.Z), Sharpness / 2));
                    total += sums[i] * weight;
                    weights += weight;
                }
                painted[(y * width) + x] = total / weights;
            }
        });
        return painted;
    }

    /// <summary>What belongs to each direction, and how much of it; the point itself to all.</summary>
    static (int X, int Y, int Direction, float Weight)[] Touches(int radius)
    {
        var found = new List<(int X, int Y, int Direction, float Weight)>();
        for (var y = -radius; y <= radius; y++)
            for (var x = -radius; x <= radius; x++)
            {
                // The radius must be at least 1, since 0 would divide zero by zero here.
                var far = ((x * x) + (y * y)) / (float)(radius * radius);
                if (far > 1)
                    continue;
                var weight = MathF.Exp(-2 * far);
                // Atan2 gives -4 to 4 eighths of a turn; adding 8 before the remainder keeps the
                // index within 0 to 7. Straight up, (0, -1), gives -2 + 8 = 6.
                if (far == 0)
                    for (var i = 0; i < Directions; i++)
                        found.Add((0, 0, i, weight));
                else
                    found.Add((x, y, (int)MathF.Round((MathF.Atan2(y, x) / MathF.Tau * Directions) + Directions) % Directions, weight));
            }
        var sums = new float[Directions];
        foreach (var touch in found)
            sums[touch.Direction] += touch.Weight;
        // Makes each sector sum to 1, which Stroke relies on. No sum is zero, as the middle point
        // adds 1 to every sector.
        return [.. found.Select(x => x with { Weight = x.Weight / sums[x.Direction] })];
    }
}
