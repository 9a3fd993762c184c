/*
 * A box that may be turned any way in the world. Place caches its middle, half size and rotation;
 * Furthest, Distance and Cast use them as they stand, so Place must have run before. They turn the
 * question into the box's own axes with back, solve it there, and turn the answer out again with
 * turn.
 */
using System.Numerics;

namespace Zelk.Engine;

public sealed class BoxCollider : Collider
{
    Vector3 size = Vector3.One;

    [NonSerialized]
    Vector3 middle;

    [NonSerialized]
    Vector3 half;

    [NonSerialized]
    Quaternion turn = Quaternion.Identity;

    [NonSerialized]
    Quaternion back = Quaternion.Identity;

    public Vector3 Size
    {
        get => size;
        set
        {
            size = value;
            ShapeChanged();
        }
    }

    internal override BodyPart? Part
    {
        get
        {
            Refresh();
            return new BodyPart(middle, turn, half, 0);
        }
    }

    internal override Vector3 Furthest(Vector3 direction)
    {
        var d = Vector3.Transform(direction, back);
        // Picks the corner by signs alone, so the direction's length doesn't matter: half (1, 2,
        // 3) and d (1, -1, 0) give (1, -2, 3).
        return middle + Vector3.Transform(new Vector3(MathF.CopySign(half.X, d.X), MathF.CopySign(half.Y, d.Y), MathF.CopySign(half.Z, d.Z)), turn);
    }

    internal override float Distance(Vector3 point, float most, out Vector3 nearest, out Vector3 normal)
    {
        var local = Vector3.Transform(point - middle, back);
        var inside = Vector3.Min(Vector3.Max(local, -half), half);
        var way = local - inside;
        var distance = way.Length();
        if (distance > 0)
        {
            nearest = middle + Vector3.Transform(inside, turn);
            normal = Vector3.Transform(way / distance, turn);
            return distance;
        }
        // The point is inside, so the face with the least room is the way out. With half (1, 1,
        // 1), a local point (0.8, 0, 0) has 0.2 left on X and the result is -0.2.
        var room = half - Vector3.Abs(local);
        var face = room.X < room.Y && room.X < room.Z ? Vector3.UnitX : room.Y < room.Z ? Vector3.UnitY : Vector3.UnitZ;
        var depth = Vector3.Dot(room, face);
        face *= Vector3.Dot(local, face) < 0 ? -1 : 1;
        normal = Vector3.Transform(face, turn);
        nearest = point + (normal * depth);
        return -depth;
    }

    protected override Bounds Place(in Matrix4x4 world, Quaternion rotation, Vector3 scale)
    {
        middle = Vector3.Transform(Center, world);
        // Abs keeps the half size positive under mirrored scales.
        half = Vector3.Abs(size * scale) / 2;
        (turn, back) = (rotation, Quaternion.Conjugate(rotation));
        // Has no scale, because half contains it already.
        var placed = Matrix4x4.CreateFromQuaternion(rotation);
        placed.Translation = middle;
        return new Bounds(-half, half).Transform(placed);
    }

    protected override bool Cast(Ray ray, float length, out float distance, out Vector3 normal)
    {
        var local = new Ray(Vector3.Transform(ray.Origin - middle, back), Vector3.Transform(ray.Direction, back));
        var box = new Bounds(-half, half);
        (distance, normal) = (0, default);
        // A ray that starts inside the box counts as no hit.
        if (box.Contains(local.Origin))
            return false;
        distance = box.Enter(local, length);
        if (float.IsInfinity(distance))
            return false;
        // The face that is hit is the one whose plane the point lies on.
        var at = Vector3.Abs(local.At(distance)) - half;
        // At a hit on (-1, 0.5, 0) with half (1, 1, 1), at is (0, -0.5, -1), so X wins; the normal
        // then points against the ray.
        var face = at.X > at.Y && at.X > at.Z ? Vector3.UnitX : at.Y > at.Z ? Vector3.UnitY : Vector3.UnitZ;
        normal = Vector3.Transform(face * -MathF.Sign(Vector3.Dot(local.Direction, face)), turn);
        return true;
    }
}
