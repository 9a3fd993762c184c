using System.Numerics;

namespace Zelk.Engine;

/// <summary>Small functions that games need and .NET lacks. None throws or yields not-a-number for usual input.</summary>
public static class Maths
{
    public static float Clamp01(float x) => x < 0 ? 0 : x > 1 ? 1 : x;

    /// <summary>Clamps; with the limits the wrong way round the lower limit wins.</summary>
    public static float Clamp(float x, float min, float max) => x < min ? min : x > max ? max : x;

    public static int Clamp(int x, int min, int max) => x < min ? min : x > max ? max : x;

    public static float Lerp(float a, float b, float t) => a + ((b - a) * Clamp01(t));

    public static float LerpFree(float a, float b, float t) => a + ((b - a) * t);

    public static float InverseLerp(float a, float b, float x) => a == b ? 0 : Clamp01((x - a) / (b - a));

    public static Vector3 Lerp(Vector3 a, Vector3 b, float t) => Vector3.Lerp(a, b, Clamp01(t));

    public static float Toward(float from, float to, float most) =>
        MathF.Abs(to - from) <= most ? to : from + (MathF.Sign(to - from) * most);

    public static Vector3 Toward(Vector3 from, Vector3 to, float most)
    {
        var way = to - from;
        var length = way.Length();
        return length <= most || length == 0 ? to : from + (way / length * most);
    }

    public static Vector3 Normalize(Vector3 v)
    {
        var length = v.Length();
        return length > 1e-5f ? v / length : Vector3.Zero;
    }

    public static Vector2 Normalize(Vector2 v)
    {
        var length = v.Length();
        return length > 1e-5f ? v / length : Vector2.Zero;
    }

    /// <summary>Degrees between two directions, 0 to 180.</summary>
    public static float Angle(Vector3 a, Vector3 b)
    {
        var length = MathF.Sqrt(a.LengthSquared() * b.LengthSquared());
        return length < 1e-15f ? 0 : MathF.Acos(Math.Clamp(Vector3.Dot(a, b) / length, -1, 1)) * 180 / MathF.PI;
    }

    public static float Angle(Vector2 a, Vector2 b) => Angle(new Vector3(a, 0), new Vector3(b, 0));

    /// <summary>The same, negative where the turn about the axis goes the other way.</summary>
    public static float SignedAngle(Vector3 a, Vector3 b, Vector3 axis) =>
        Angle(a, b) * (Vector3.Dot(axis, Vector3.Cross(a, b)) < 0 ? -1 : 1);

    /// <summary>The smallest turn from one angle to another, -180 to 180.</summary>
    public static float DeltaAngle(float from, float to)
    {
        var turn = Repeat(to - from, 360);
        return turn > 180 ? turn - 360 : turn;
    }

    public static float Repeat(float x, float length) => x - (MathF.Floor(x / length) * length);

    public static bool Near(float a, float b) =>
        MathF.Abs(b - a) < MathF.Max(1e-6f * MathF.Max(MathF.Abs(a), MathF.Abs(b)), 1e-45f * 8);

    /// <summary>Follows a target like a damped spring; the caller keeps the velocity. Bears a time step of 0.</summary>
    public static float Damp(float current, float target, ref float velocity, float smoothTime, float delta, float maxSpeed = float.PositiveInfinity)
    {
        if (delta <= 0)
            return current;
        smoothTime = MathF.Max(0.0001f, smoothTime);
        var omega = 2 / smoothTime;
        var x = omega * delta;
        var decay = 1 / (1 + x + (0.48f * x * x) + (0.235f * x * x * x));
        var most = maxSpeed * smoothTime;
        var change = Clamp(current - target, -most, most);
        var end = current - change;
        var temp = (velocity + (omega * change)) * delta;
        velocity = (velocity - (omega * temp)) * decay;
        var result = end + ((change + temp) * decay);
        if (target - current > 0 != result > target)
            return result;
        velocity = 0;
        return target;
    }

    public static Vector3 Damp(Vector3 current, Vector3 target, ref Vector3 velocity, float smoothTime, float delta) => new(
        Damp(current.X, target.X, ref velocity.X, smoothTime, delta),
        Damp(current.Y, target.Y, ref velocity.Y, smoothTime, delta),
        Damp(current.Z, target.Z, ref velocity.Z, smoothTime, delta));

    /// <summary>The distance along a ray to a plane through a point; none when it runs beside or away from it.</summary>
    public static float? HitPlane(Vector3 origin, Vector3 direction, Vector3 normal, Vector3 point)
    {
        var along = Vector3.Dot(direction, normal);
        if (MathF.Abs(along) < 1e-6f)
            return null;
        var distance = Vector3.Dot(point - origin, normal) / along;
        return distance < 0 ? null : distance;
    }
}
