using System.Numerics;
using Jitter2.Collision;
using Jitter2.LinearMath;

namespace Zelk.Engine;

/// <summary>The triangles of a mesh, for ground and walls that don't move often.</summary>
public sealed class MeshCollider : Collider
{
    static readonly List<int> Near = [];

    TriangleTree tree = new([]);
    Mesh? mesh;

    /// <summary>None takes the mesh that the object shows.</summary>
    public Mesh? Mesh
    {
        get => mesh;
        set
        {
            mesh = value;
            ShapeChanged();
        }
    }

    internal TriangleTree Triangles
    {
        get
        {
            Refresh();
            return tree;
        }
    }

    public override Vector3 Nearest(Vector3 point)
    {
        Refresh();
        var (best, least) = (Bounds.Nearest(point), float.PositiveInfinity);
        for (var i = 0; i < tree.Count; i++)
        {
            var candidate = NearestOf(tree[i], point);
            var distance = Vector3.DistanceSquared(candidate, point);
            if (distance < least)
                (best, least) = (candidate, distance);
        }
        return best;
    }

    private protected override Bounds Measure()
    {
        var shown = mesh == null ? SceneObject.Get<MeshRenderer>() is { } renderer ? renderer.Mesh : null : mesh;
        if (shown == null)
        {
            tree = new TriangleTree([]);
            return new Bounds(SceneObject.Position, SceneObject.Position);
        }
        var world = SceneObject.World;
        tree = new TriangleTree([.. shown.Submeshes.SelectMany(x => x).Select(x => Vector3.Transform(shown.Positions[x] + Center, world))]);
        return tree.Bounds;
    }

    private protected override bool Hits(Ray ray, float length, out RayHit hit)
    {
        hit = default;
        if (!tree.Ray(ray, length, out var distance, out var normal))
            return false;
        hit = new RayHit(this, ray.At(distance), normal, distance);
        return true;
    }

    internal override bool Touches(Vector3 center, float radius)
    {
        Collect(Bounds.Around(center, new Vector3(radius * 2)));
        foreach (var triangle in Near)
            if (Vector3.DistanceSquared(NearestOf(tree[triangle], center), center) <= radius * radius)
                return true;
        return false;
    }

    internal override bool Touches(ConvexCollider other)
    {
        Collect(other.Bounds);
        foreach (var triangle in Near)
        {
            var (a, b, c) = tree[triangle];
            if (NarrowPhase.Overlap(new Corners(a, b, c), other.Shape, JQuaternion.Identity, other.Turn.ToJitter(), JVector.Zero, other.Place.ToJitter()))
                return true;
        }
        return false;
    }

    internal override bool Sweep(Ray path, float radius, float length, out RayHit hit)
    {
        hit = new RayHit(this, path.Origin, -path.Direction, 0);
        if (Touches(path.Origin, radius))
            return true;
        var reach = MathF.Min(length, Bounds.Size.Length() + Vector3.Distance(Bounds.Center, path.Origin) + radius);
        Collect(new Bounds(path.Origin, path.Origin).With(path.At(reach)).Grown(radius));
        var found = false;
        var best = length;
        foreach (var triangle in Near)
        {
            var (a, b, c) = tree[triangle];
            if (!NarrowPhase.Sweep(new Corners(a, b, c), new RoundedBox(Vector3.Zero, radius), JQuaternion.Identity, path.Origin.ToJitter(), path.Direction.ToJitter(), out var pointA, out _, out var normal, out var distance))
                continue;
            if (distance > best)
                continue;
            (found, best) = (true, distance);
            hit = new RayHit(this, pointA.ToVector(), normal.ToVector(), distance);
        }
        return found;
    }

    void Collect(Bounds box)
    {
        Near.Clear();
        tree.Find(box, Near);
    }

    static Vector3 NearestOf((Vector3 A, Vector3 B, Vector3 C) triangle, Vector3 point) =>
        new JTriangle(triangle.A.ToJitter(), triangle.B.ToJitter(), triangle.C.ToJitter()).ClosestPoint(point.ToJitter()).ToVector();

    /// <summary>One triangle in world space.</summary>
    readonly struct Corners(Vector3 a, Vector3 b, Vector3 c) : ISupportMappable
    {
        public void SupportMap(in JVector direction, out JVector result)
        {
            var d = direction.ToVector();
            var (x, y, z) = (Vector3.Dot(d, a), Vector3.Dot(d, b), Vector3.Dot(d, c));
            result = (x >= y && x >= z ? a : y >= z ? b : c).ToJitter();
        }

        public void GetCenter(out JVector point) => point = ((a + b + c) / 3).ToJitter();
    }
}
