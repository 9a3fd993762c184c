/*
 * Answers rays, distances and touching balls for a mesh of triangles, which a subclass supplies
 * through Build. Place sets the tree and the frame (origin, turn, size) that all questions go
 * through: points are taken into the tree's space, lengths divided by size, and results brought
 * back. Press is what falling bodies feel: it gives contacts for a ball in front of the surface
 * and hands one behind it to Expel.
 */
using System.Numerics;

namespace Zelk.Engine;

/// <summary>Triangles without an inside, for levels. Rays hit their fronts only.</summary>
public abstract class SurfaceCollider : Collider
{
    /// <summary>How far below ground a body is still lifted back up.</summary>
    const float GroundDepth = 1;

    /// <summary>
    /// Null until Place builds it, after ShapeChanged, or when Build has nothing to give; the
    /// questions then answer as for an empty surface.
    /// </summary>
    [NonSerialized]
    TriangleTree? tree;

    /// <summary>
    /// The scale baked into the tree. Place builds anew when it differs.
    /// </summary>
    [NonSerialized]
    Vector3 builtFor;

    // Even scales are taken out of the questions, so that all things of one mesh share its tree.
    [NonSerialized]
    float size = 1;

    [NonSerialized]
    Vector3 origin;

    [NonSerialized]
    Quaternion turn = Quaternion.Identity;

    [NonSerialized]
    Quaternion back = Quaternion.Identity;

    public override bool Holds(Vector3 point) => false;

    internal override Vector3 Furthest(Vector3 direction) =>
        tree is null ? origin : ToWorld(tree.Furthest(Vector3.Transform(direction, back)));

    internal override float Distance(Vector3 point, float most, out Vector3 nearest, out Vector3 normal)
    {
        (nearest, normal) = (point, Vector3.UnitY);
        // Nothing within the limit counts as endlessly far. The distance has no sign, so a point
        // behind the surface gets a positive one too.
        if (tree is null || !tree.Nearest(ToLocal(point), most / size, out var found))
            return float.PositiveInfinity;
        nearest = ToWorld(found);
        var way = point - nearest;
        var distance = way.Length();
        if (distance > 0)
            normal = way / distance;
        return distance;
    }

    internal override bool Swallows(Vector3 point)
    {
        Refresh();
        // Swallowed means behind the nearest triangle, and no more than GroundDepth away from it.
        return tree is not null && tree.Nearest(ToLocal(point), GroundDepth / size, out _, out _, out var before) && !before;
    }

    internal override int Press(Vector3 point, float radius, Span<Contact> into)
    {
        Refresh();
        if (tree is null)
            return 0;
        var local = ToLocal(point);
        var (reach, depth) = (radius / size, GroundDepth / size);
        // The search goes at least GroundDepth far, so that a small ball sunk well below the
        // ground is still found.
        if (!tree.Nearest(local, MathF.Max(reach, depth), out var nearest, out var triangle, out var before))
            return 0;
        if (!before)
            return Expel(local, nearest, triangle, reach, into);
        Span<int> near = stackalloc int[64];
        var count = tree.Collect(new Bounds(local, local).Grown(reach), near);
        var made = 0;
        for (var i = 0; i < count && made < into.Length; i++)
        {
            var (a, b, c) = tree.Corners(near[i]);
            // The order of the corners decides which side is the front; triangles seen from behind
            // are passed over.
            var face = Maths.Normalize(Vector3.Cross(b - a, c - a));
            var height = Vector3.Dot(local - a, face);
            var place = TriangleTree.NearestOn(a, b, c, local);
            var gap = local - place;
            // The push goes from the nearest point to the ball's centre, so an edge pushes aside
            // and not along its face. With the centre in the plane of the triangle the face serves
            // instead.
            if (height >= 0 && gap.LengthSquared() < reach * reach)
                into[made++] = new Contact(ToWorld(place), Vector3.Transform(height > 0 ? Maths.Normalize(gap) : face, turn), near[i]);
        }
        return made;
    }

    /// <summary>
    /// What has sunk in leaves by the nearest way. Only the ground lifts from far below, or a stone would throw up whoever
    /// lies behind it.
    /// </summary>
    int Expel(Vector3 local, Vector3 nearest, int triangle, float reach, Span<Contact> into)
    {
        var (a, b, c) = tree!.Corners(triangle);
        var way = nearest - local;
        // The centre is behind the surface, so the way to the nearest point leads out. When it is
        // too short to give a direction, the face does.
        var normal = Vector3.Transform(way.LengthSquared() > 1e-10f ? Maths.Normalize(way) : Maths.Normalize(Vector3.Cross(b - a, c - a)), turn);
        // With radius 0.1 and 0.4 behind, a floor still lifts, as its normal has Y = 1, while a
        // wall with Y = 0 gives no contact.
        if (normal.Y < 0.5f && way.LengthSquared() > reach * reach)
            return 0;
        into[0] = new Contact(ToWorld(nearest), normal, triangle);
        return 1;
    }

    /// <summary>The triangles in the object's own space, three corners each.</summary>
    protected abstract TriangleTree? Build(Vector3 scale);

    public override void ShapeChanged()
    {
        tree = null;
        base.ShapeChanged();
    }

    protected override Bounds Place(in Matrix4x4 world, Quaternion rotation, Vector3 scale)
    {
        // Scale (2, 2, 2) gives size 2 and a tree for (1, 1, 1); scale (2, 1, 1) gives size 1 and
        // is baked into the tree. Even needs a positive X, so size is never zero and can be
        // divided by.
        var even = MathF.Abs(scale.X - scale.Y) + MathF.Abs(scale.X - scale.Z) < scale.X * 1e-4f;
        size = even ? scale.X : 1;
        var uneven = even ? Vector3.One : scale;
        if (tree is null || builtFor != uneven)
            (tree, builtFor) = (Build(uneven), uneven);
        origin = world.Translation + Vector3.Transform(Center * scale, rotation);
        (turn, back) = (rotation, Quaternion.Conjugate(rotation));
        if (tree is null)
            return new Bounds(origin, origin);
        // The same order as in ToWorld: scale, turn, then move. The two must agree, or the bounds
        // would miss the triangles.
        var placed = Matrix4x4.CreateScale(size) * Matrix4x4.CreateFromQuaternion(rotation);
        placed.Translation = origin;
        return tree.Bounds.Transform(placed);
    }

    protected override bool Cast(Ray ray, float length, out float distance, out Vector3 normal)
    {
        (distance, normal) = (0, default);
        // The direction is only turned and stays as long as it was, so the distance comes back in
        // the tree's units and is multiplied by size.
        if (tree is null || !tree.Cast(new Ray(ToLocal(ray.Origin), Vector3.Transform(ray.Direction, back)), length / size, out distance, out normal))
            return false;
        distance *= size;
        normal = Vector3.Transform(normal, turn);
        return true;
    }

    Vector3 ToWorld(Vector3 local) => origin + Vector3.Transform(local * size, turn);

    /// <summary>
    /// Exactly undoes ToWorld; a change to one needs the other.
    /// </summary>
    Vector3 ToLocal(Vector3 point) => Vector3.Transform(point - origin, back) / size;
}
