/*
 * Treats a capsule as a line between two points with a radius around it. Place works out that line
 * and radius in world space, and the queries read only these results. Setters mark them stale
 * through ShapeChanged, and the base class's Refresh calls Place again. So Refresh must run before
 * Furthest, Distance or Cast, which do not call it themselves.
 */
using System.Numerics;

namespace Zelk.Engine;

/// <summary>A rod with round ends.</summary>
public sealed class CapsuleCollider : Collider
{
    float radius = 0.5f;
    float height = 2;
    CapsuleAxis axis = CapsuleAxis.Y;

    /// <summary>
    /// One end of the core line in the world, at the centre of a round end rather than at the tip.
    /// </summary>
    [NonSerialized]
    Vector3 from;

    [NonSerialized]
    Vector3 to;

    /// <summary>
    /// The radius after scaling, in world units.
    /// </summary>
    [NonSerialized]
    float reach;

    public float Radius
    {
        get => radius;
        set
        {
            radius = value;
            ShapeChanged();
        }
    }

    /// <summary>From end to end, the round parts included.</summary>
    public float Height
    {
        get => height;
        set
        {
            height = value;
            ShapeChanged();
        }
    }

    /// <summary>The object's own axis that it lies along.</summary>
    public CapsuleAxis Axis
    {
        get => axis;
        set
        {
            axis = value;
            ShapeChanged();
        }
    }

    internal override BodyPart? Part
    {
        get
        {
            // Must come first, since the ends and the reach may be out of date after a move.
            Refresh();
            var half = (to - from) / 2;
            return new BodyPart((from + to) / 2, Rotations.Between(Vector3.UnitY, half), new Vector3(0, half.Length(), 0), reach);
        }
    }

    /// <summary>
    /// A value outside the enum counts as Y.
    /// </summary>
    Vector3 Along => axis switch
    {
        CapsuleAxis.X => Vector3.UnitX,
        CapsuleAxis.Z => Vector3.UnitZ,
        _ => Vector3.UnitY,
    };

    /// <summary>
    /// Picks the end further along the direction, then goes out by the radius. The direction may
    /// have any length.
    /// </summary>
    internal override Vector3 Furthest(Vector3 direction) =>
        (Vector3.Dot(direction, to - from) > 0 ? to : from) + (Maths.Normalize(direction) * reach);

    internal override float Distance(Vector3 point, float most, out Vector3 nearest, out Vector3 normal)
    {
        var axis = to - from;
        var length = axis.LengthSquared();
        // A capsule shrunk to a ball has no length, so this avoids dividing by zero.
        var along = length > 0 ? Maths.Clamp01(Vector3.Dot(point - from, axis) / length) : 0;
        var core = from + (axis * along);
        var way = point - core;
        var distance = way.Length();
        // On the core line itself no way leads outward, so up is taken.
        normal = distance > 0 ? way / distance : Vector3.UnitY;
        nearest = core + (normal * reach);
        return distance - reach;
    }

    protected override Bounds Place(in Matrix4x4 world, Quaternion rotation, Vector3 scale)
    {
        var along = MathF.Abs(Vector3.Dot(scale, Along));
        var across = scale - (Along * scale);
        reach = radius * MathF.Max(across.X, MathF.Max(across.Y, across.Z));
        var middle = Vector3.Transform(Center, world);
        // The round ends are part of the height: height 2 and radius 0.5 at scale 1 give 1 - 0.5 =
        // 0.5 to either side. A capsule shorter than its two ends becomes a ball.
        var half = Vector3.Transform(Along, rotation) * MathF.Max((height * along / 2) - reach, 0);
        (from, to) = (middle - half, middle + half);
        return new Bounds(Vector3.Min(from, to), Vector3.Max(from, to)).Grown(reach);
    }

    protected override bool Cast(Ray ray, float length, out float distance, out Vector3 normal)
    {
        normal = default;
        distance = Enter(ray);
        // Written as a negation so that NaN, Enter's sign for a miss, is refused too.
        if (!(distance >= 0 && distance <= length) || Distance(ray.Origin, 0, out _, out _) <= 0)
            return false;
        Distance(ray.At(distance), 0, out _, out normal);
        return true;
    }

    /// <summary>The ray against the long side first, then against the round end it points at.</summary>
    float Enter(Ray ray)
    {
        var axis = to - from;
        var start = ray.Origin - from;
        var (size, turn, place) = (axis.LengthSquared(), Vector3.Dot(axis, ray.Direction), Vector3.Dot(axis, start));
        // With a ray direction of length 1 this nears zero as the ray runs parallel to the axis,
        // where only a round end can be met.
        var a = size - (turn * turn);
        var end = turn > 0 ? from : to;
        if (a > size * 1e-6f)
        {
            var b = (size * Vector3.Dot(ray.Direction, start)) - (place * turn);
            var c = (size * start.LengthSquared()) - (place * place) - (reach * reach * size);
            var root = (b * b) - (a * c);
            if (root < 0)
                return float.NaN;
            var side = (-b - MathF.Sqrt(root)) / a;
            // Measured in units of size: 0 is at from, size is at to.
            var along = place + (side * turn);
            if (along > 0 && along < size)
                return side;
            end = along <= 0 ? from : to;
        }
        var way = ray.Origin - end;
        var near = Vector3.Dot(way, ray.Direction);
        var cap = (near * near) - way.LengthSquared() + (reach * reach);
        // From 5 in front of the end's centre with reach 1, cap is 25 - 25 + 1 = 1, and the ray
        // enters at 5 - 1 = 4.
        return cap < 0 ? float.NaN : -near - MathF.Sqrt(cap);
    }
}
