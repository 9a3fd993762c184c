using System.Numerics;

namespace Zelk.Engine;

/// <summary>A box along the world's axes.</summary>
public readonly record struct Bounds(Vector3 Min, Vector3 Max)
{
    /// <summary>Holds nothing yet; grows with <see cref="With(Vector3)"/>.</summary>
    public static Bounds Nothing => new(new Vector3(float.PositiveInfinity), new Vector3(float.NegativeInfinity));

    public Vector3 Center => (Min + Max) / 2;

    public Vector3 Size => Max - Min;

    public Vector3 Extents => (Max - Min) / 2;

    public bool IsNothing => Min.X > Max.X;

    public static Bounds Around(Vector3 center, Vector3 size) => new(center - (size / 2), center + (size / 2));

    public static Bounds Of(ReadOnlySpan<Vector3> points)
    {
        if (points.Length == 0)
            return default;
        var (min, max) = (points[0], points[0]);
        foreach (var point in points)
            (min, max) = (Vector3.Min(min, point), Vector3.Max(max, point));
        return new Bounds(min, max);
    }

    public Bounds With(Vector3 point) => new(Vector3.Min(Min, point), Vector3.Max(Max, point));

    public Bounds With(Bounds other) => new(Vector3.Min(Min, other.Min), Vector3.Max(Max, other.Max));

    public Bounds Grown(float by) => new(Min - new Vector3(by), Max + new Vector3(by));

    /// <summary>One of its eight corners, 0 to 7.</summary>
    public Vector3 Corner(int which) =>
        new((which & 1) == 0 ? Min.X : Max.X, (which & 2) == 0 ? Min.Y : Max.Y, (which & 4) == 0 ? Min.Z : Max.Z);

    public bool Contains(Vector3 point) => Nearest(point) == point;

    public bool Meets(Bounds other) =>
        Min.X <= other.Max.X && Max.X >= other.Min.X && Min.Y <= other.Max.Y && Max.Y >= other.Min.Y && Min.Z <= other.Max.Z && Max.Z >= other.Min.Z;

    /// <summary>The box's point nearest to the given one, which is that point itself inside.</summary>
    public Vector3 Nearest(Vector3 point) => Vector3.Min(Vector3.Max(point, Min), Max);

    /// <summary>How far along a ray it enters the box: 0 from inside, infinity when it misses or the box is beyond the length.</summary>
    public float Enter(in Ray ray, float length = float.PositiveInfinity)
    {
        var way = new Vector3(Apart(ray.Direction.X), Apart(ray.Direction.Y), Apart(ray.Direction.Z));
        var (a, b) = ((Min - ray.Origin) / way, (Max - ray.Origin) / way);
        var (enter, leave) = (Vector3.Min(a, b), Vector3.Max(a, b));
        var near = MathF.Max(MathF.Max(enter.X, enter.Y), MathF.Max(enter.Z, 0));
        var far = MathF.Min(MathF.Min(leave.X, leave.Y), MathF.Min(leave.Z, length));
        return near <= far ? near : float.PositiveInfinity;
    }

    /// <summary>The box around this one after a transformation.</summary>
    public Bounds Transform(in Matrix4x4 by)
    {
        var center = Vector3.Transform(Center, by);
        var e = Extents;
        var half = new Vector3(
            (MathF.Abs(by.M11) * e.X) + (MathF.Abs(by.M21) * e.Y) + (MathF.Abs(by.M31) * e.Z),
            (MathF.Abs(by.M12) * e.X) + (MathF.Abs(by.M22) * e.Y) + (MathF.Abs(by.M32) * e.Z),
            (MathF.Abs(by.M13) * e.X) + (MathF.Abs(by.M23) * e.Y) + (MathF.Abs(by.M33) * e.Z));
        return new Bounds(center - half, center + half);
    }

    /// <summary>Rays along a side of the box would divide by zero.</summary>
    static float Apart(float x) => MathF.Abs(x) < 1e-18f ? 1e-18f : x;
}
