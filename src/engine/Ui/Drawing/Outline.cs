using SkiaSharp;

namespace Zelk.Engine;

/// <summary>The shape of all frames: cut corners at the upper left and lower right, small rounds on the other two.</summary>
static class Outline
{
    public static SKPath Make(float width, float height, float cut, float round, float inset = 0)
    {
        using var path = new SKPathBuilder();
        var (a, b, c) = (inset, width - inset, height - inset);
        if (cut <= 0)
        {
            path.AddRoundRect(new SKRoundRect(new SKRect(a, a, b, c), MathF.Min(round, (c - a) / 2)), SKPathDirection.Clockwise);
            return path.Detach();
        }
        path.MoveTo(a + cut, a);
        path.LineTo(b - round, a);
        path.QuadTo(b, a, b, a + round);
        path.LineTo(b, c - cut);
        path.LineTo(b - cut, c);
        path.LineTo(a + round, c);
        path.QuadTo(a, c, a, c - round);
        path.LineTo(a, a + cut);
        path.Close();
        return path.Detach();
    }
}
