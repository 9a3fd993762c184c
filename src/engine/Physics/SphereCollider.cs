/*
 * Answers the questions of the physics about a ball: its bounds, distance, furthest point and
 * where a ray enters. Place works out the centre and radius in the world, and the other methods
 * calculate from these two alone.
 */
using System.Numerics;

namespace Zelk.Engine;

public sealed class SphereCollider : Collider
{
    float radius = 0.5f;

    [NonSerialized]
    Vector3 middle;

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

    internal override BodyPart? Part
    {
        get
        {
            // Place must have run, or middle and reach would be out of date.
            Refresh();
            return new BodyPart(middle, Quaternion.Identity, Vector3.Zero, reach);
        }
    }

    internal override Vector3 Furthest(Vector3 direction) => middle + (Maths.Normalize(direction) * reach);

    internal override float Distance(Vector3 point, float most, out Vector3 nearest, out Vector3 normal)
    {
        var way = point - middle;
        var length = way.Length();
        // At the very centre no direction is nearest, so up is taken. Inside, the distance
        // returned is negative.
        normal = length > 0 ? way / length : Vector3.UnitY;
        nearest = middle + (normal * reach);
        return length - reach;
    }

    protected override Bounds Place(in Matrix4x4 world, Quaternion rotation, Vector3 scale)
    {
        middle = Vector3.Transform(Center, world);
        // A ball stays round, so the largest scale counts: radius 0.5 at scale (1, 3, 2) reaches
        // 1.5.
        reach = radius * MathF.Max(scale.X, MathF.Max(scale.Y, scale.Z));
        return new Bounds(middle, middle).Grown(reach);
    }

    protected override bool Cast(Ray ray, float length, out float distance, out Vector3 normal)
    {
        normal = default;
        var way = ray.Origin - middle;
        var b = Vector3.Dot(way, ray.Direction);
        var c = way.LengthSquared() - (reach * reach);
        var root = (b * b) - c;
        // From 5 away straight at reach 1, b is -5, c 24 and root 1, so distance is 4.
        distance = -b - MathF.Sqrt(MathF.Max(root, 0));
        if (root < 0 || c <= 0 || distance < 0 || distance > length)
            return false;
        normal = Maths.Normalize(ray.At(distance) - middle);
        return true;
    }
}
