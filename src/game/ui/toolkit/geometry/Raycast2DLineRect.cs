using System.Numerics;

namespace Raycast2DUtils;

/// <summary>
/// Finds where a line enters and leaves an upright rectangle (x, y, width, height; y grows upwards). The plane around
/// the rectangle falls into nine sectors, and those of both ends say which sides the line can cross at all.
/// </summary>
public static class Raycast2DLineRect
{
    const float Missed = float.PositiveInfinity;

    /// <summary>For the sectors of both ends: the side of the entry and that of the exit.</summary>
    static readonly Sector[,,] RaycastLookup = BuildLookup();

    /// <summary>Row by row from the upper left; 4 is the rectangle itself.</summary>
    public enum Sector
    {
        __,
        S0,
        S1,
        S2,
        S3,
        S4,
        S5,
        S6,
        S7,
        S8,
    }

    public static void RaycastLineRect(Vector2 begin, Vector2 end, Vector4 rect, ref LineRectResult res)
    {
        var (a, b, dir) = (GetRectPointSector(rect, begin), GetRectPointSector(rect, end), end - begin);
        res.t_entry = GetRayToRectSide(begin, dir, RaycastLookup[a, b, 0], rect, 0);
        res.t_exit = GetRayToRectSide(begin, dir, RaycastLookup[a, b, 1], rect, 1);
    }

    /// <summary>A point on an edge belongs to the middle.</summary>
    public static int GetRectPointSector(Vector4 rect, Vector2 point)
    {
        var row = point.Y > rect.Y + rect.W ? 0 : point.Y < rect.Y ? 2 : 1;
        var column = point.X < rect.X ? 0 : point.X > rect.X + rect.Z ? 2 : 1;
        return (row * 3) + column;
    }

    /// <param name="r4val">What a line that begins or ends inside gets.</param>
    public static float GetRayToRectSide(Vector2 begin, Vector2 dir, Sector side, Vector4 rect, float r4val)
    {
        float Top() => RayToHoriz(begin, dir, rect.X, rect.Y + rect.W, rect.Z);
        float Bottom() => RayToHoriz(begin, dir, rect.X, rect.Y, rect.Z);
        float Left() => RayToVert(begin, dir, rect.X, rect.Y, rect.W);
        float Right() => RayToVert(begin, dir, rect.X + rect.Z, rect.Y, rect.W);
        static float First(float one, float other) => one < Missed ? one : other;
        return side switch
        {
            Sector.S0 => First(Top(), Left()),
            Sector.S1 => Top(),
            Sector.S2 => First(Top(), Right()),
            Sector.S3 => Left(),
            Sector.S4 => r4val,
            Sector.S5 => Right(),
            Sector.S6 => First(Left(), Bottom()),
            Sector.S7 => Bottom(),
            Sector.S8 => First(Right(), Bottom()),
            _ => Missed,
        };
    }

    /// <summary>The share of the way at which a line crosses a level edge.</summary>
    public static float RayToHoriz(Vector2 fromPoint, Vector2 fromDir, float x, float y, float width) =>
        Cross(fromPoint.Y, fromDir.Y, y, fromPoint.X, fromDir.X, x, width);

    public static float RayToVert(Vector2 fromPoint, Vector2 fromDir, float x, float y, float height) =>
        Cross(fromPoint.X, fromDir.X, x, fromPoint.Y, fromDir.Y, y, height);

    public static float RayToRay(Vector2 fromPoint, Vector2 fromDir, Vector2 toPoint, Vector2 toDir)
    {
        var (way, turn) = (fromPoint - toPoint, (fromDir.X * toDir.Y) - (fromDir.Y * toDir.X));
        var t = ((toDir.X * way.Y) - (toDir.Y * way.X)) / turn;
        var s = ((fromDir.X * way.Y) - (fromDir.Y * way.X)) / turn;
        return t is >= 0 and <= 1 && s is >= 0 and <= 1 ? t : Missed;
    }

    static float Cross(float from, float step, float edge, float aside, float asideStep, float start, float length)
    {
        var t = (edge - from) / step;
        if (t is not (>= 0 and <= 1))
            return Missed;
        return (aside + (asideStep * t) - start) / length is >= 0 and <= 1 ? t : Missed;
    }

    static Sector[,,] BuildLookup()
    {
        var table = new Sector[9, 9, 2];
        for (var a = 0; a < 9; a++)
            for (var b = 0; b < 9; b++)
                if (!IsBeside(a, b))
                    (table[a, b, 0], table[a, b, 1]) = (Sector.S0 + a, Sector.S0 + b);
        return table;
    }

    /// <summary>Both ends lie on the same side of the rectangle.</summary>
    static bool IsBeside(int a, int b) => (a / 3 == b / 3 && a / 3 != 1) || (a % 3 == b % 3 && a % 3 != 1);

    /// <summary>Shares of the way from the line's begin to its end; endless where it misses.</summary>
    public record struct LineRectResult
    {
        public float t_entry;
        public float t_exit;

        public readonly bool HaveHit => !float.IsPositiveInfinity(t_entry);

        public override readonly string ToString() => $"t_entry={t_entry}, t_exit={t_exit}";
    }
}
