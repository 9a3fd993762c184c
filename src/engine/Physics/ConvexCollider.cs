/*
 * Reduces boxes, balls and capsules to one rounded box, so that a single set of queries serves
 * them all. Measure stores its shape, place and turn in the world, asking the subclass for the
 * shape through ShapeAt. The queries work from these stored values. Nearest calls Refresh first,
 * but Hits and the test against another collider do not, so there the values must already be
 * current.
 */
using System.Numerics;
using Jitter2.Collision;
using Jitter2.LinearMath;

namespace Zelk.Engine;

/// <summary>What boxes, spheres and capsules share: a rounded box somewhere in the world.</summary>
public abstract class ConvexCollider : Collider
{
    RoundedBox shape;
    Vector3 place;
    Quaternion turn;

    internal RoundedBox Shape => shape;

    internal Vector3 Place => place;

    internal Quaternion Turn => turn;

    public override Vector3 Nearest(Vector3 point)
    {
        Refresh();
        // In the shape's own space the core is a plain box around zero; the conjugate undoes a
        // unit rotation.
        var local = Vector3.Transform(point - place, Quaternion.Conjugate(turn));
        var core = Vector3.Clamp(local, -shape.Half, shape.Half);
        var out_ = local - core;
        var distance = out_.Length();
        // A point in the core has distance 0 and leaves here, before the division below.
        if (distance <= shape.Radius)
            return point;
        return place + Vector3.Transform(core + (out_ * (shape.Radius / distance)), turn);
    }

    private protected sealed override Bounds Measure()
    {
        place = SceneObject.ToWorld(Center);
        turn = SceneObject.Rotation;
        // A mirrored object has negative scale, but half sizes must not be negative.
        shape = ShapeAt(Vector3.Abs(SceneObject.WorldScale));
        // The radius is added after turning, because a ball reaches equally far whichever way it
        // is turned.
        var half = new Bounds(-shape.Half, shape.Half).Transform(Matrix4x4.CreateFromQuaternion(turn)).Extents + new Vector3(shape.Radius);
        return new Bounds(place - half, place + half);
    }

    private protected sealed override bool Hits(Ray ray, float length, out RayHit hit)
    {
        hit = default;
        var direction = ray.Direction.ToJitter();
        if (!NarrowPhase.RayCast(shape, turn.ToJitter(), place.ToJitter(), ray.Origin.ToJitter(), direction, out var distance, out JVector normal) || distance > length)
            return false;
        hit = new RayHit(this, ray.At(distance), normal.ToVector(), distance);
        return true;
    }

    /// <summary>
    /// A point inside is its own nearest point, so it counts as touching at distance 0.
    /// </summary>
    internal sealed override bool Touches(Vector3 center, float radius) => Vector3.DistanceSquared(Nearest(center), center) <= radius * radius;

    /// <summary>
    /// Reads both stored placements as they are and refreshes neither.
    /// </summary>
    internal sealed override bool Touches(ConvexCollider other) =>
        NarrowPhase.Overlap(shape, other.shape, turn.ToJitter(), other.turn.ToJitter(), place.ToJitter(), other.place.ToJitter());

    internal sealed override bool Sweep(Ray path, float radius, float length, out RayHit hit)
    {
        // A ball that already touches has no first contact to compute, so it reports its start,
        // facing back along the path.
        if (Touches(path.Origin, radius))
        {
            hit = new RayHit(this, path.Origin, -path.Direction, 0);
            return true;
        }
        // A ball against a shape is a point against the shape grown by the ball.
        var grown = new RoundedBox(shape.Half, shape.Radius + radius);
        hit = default;
        if (!NarrowPhase.RayCast(grown, turn.ToJitter(), place.ToJitter(), path.Origin.ToJitter(), path.Direction.ToJitter(), out var distance, out JVector normal) || distance > length)
            return false;
        // The distance is that of the ball's centre; the contact lies one radius back against the
        // normal.
        hit = new RayHit(this, path.At(distance) - (normal.ToVector() * radius), normal.ToVector(), distance);
        return true;
    }

    /// <summary>The shape at the object's scale.</summary>
    private protected abstract RoundedBox ShapeAt(Vector3 scale);
}

public sealed class BoxCollider : ConvexCollider
{
    public Vector3 Size { get; set; } = Vector3.One;

    /// <summary>
    /// Size (2, 1, 4) at scale (1, 2, 1) gives half sizes (1, 1, 2), with sharp corners.
    /// </summary>
    private protected override RoundedBox ShapeAt(Vector3 scale) => new(Vector3.Abs(Size) * scale / 2, 0);
}

public sealed class SphereCollider : ConvexCollider
{
    public float Radius { get; set; } = 0.5f;

    /// <summary>
    /// A ball stays round under uneven scale, and the largest axis decides: radius 0.5 at (1, 3, 2)
    /// becomes 1.5.
    /// </summary>
    private protected override RoundedBox ShapeAt(Vector3 scale) => new(Vector3.Zero, Radius * MathF.Max(scale.X, MathF.Max(scale.Y, scale.Z)));
}

public enum CapsuleAxis
{
    X,
    Y,
    Z,
}

/// <summary>A line with a radius; its height includes the round ends.</summary>
public sealed class CapsuleCollider : ConvexCollider
{
    public float Radius { get; set; } = 0.5f;

    public float Height { get; set; } = 2;

    public CapsuleAxis Axis { get; set; } = CapsuleAxis.Y;

    private protected override RoundedBox ShapeAt(Vector3 scale)
    {
        var along = Axis switch { CapsuleAxis.X => Vector3.UnitX, CapsuleAxis.Y => Vector3.UnitY, _ => Vector3.UnitZ };
        var across = scale * (Vector3.One - along);
        var radius = Radius * MathF.Max(across.X, MathF.Max(across.Y, across.Z));
        // Only the straight part remains once the round end is taken off. Height 2 and radius 0.5
        // along Y at scale (2, 1, 1) give radius 1 and half 1 - 1 = 0, a ball.
        var half = (Height * Vector3.Dot(scale, along) / 2) - radius;
        return new RoundedBox(along * MathF.Max(half, 0), radius);
    }
}
