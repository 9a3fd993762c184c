using System.Numerics;

namespace Zelk.Engine;

/// <summary>Triangles sorted into nested boxes, so that a query looks at a few of them only.</summary>
sealed class TriangleTree
{
    const int LeafSize = 4;

    readonly Vector3[] corners;
    readonly int[] order;
    readonly List<Node> nodes = [];

    /// <summary>Three corners a triangle.</summary>
    public TriangleTree(Vector3[] corners)
    {
        this.corners = corners;
        order = [.. Enumerable.Range(0, corners.Length / 3)];
        if (order.Length > 0)
            Build(0, order.Length);
    }

    public Bounds Bounds => nodes.Count > 0 ? nodes[0].Box : default;

    public int Count => order.Length;

    public (Vector3 A, Vector3 B, Vector3 C) this[int triangle] =>
        (corners[triangle * 3], corners[(triangle * 3) + 1], corners[(triangle * 3) + 2]);

    /// <summary>The triangles whose boxes meet a box.</summary>
    public void Find(Bounds box, List<int> found)
    {
        if (nodes.Count == 0)
            return;
        Span<int> open = stackalloc int[64];
        var count = 0;
        open[count++] = 0;
        while (count > 0)
        {
            var node = nodes[open[--count]];
            if (!node.Box.Meets(box))
                continue;
            if (node.Count > 0)
                for (var i = 0; i < node.Count; i++)
                    found.Add(order[node.First + i]);
            else
            {
                open[count++] = node.First;
                open[count++] = node.Second;
            }
        }
    }

    /// <summary>The nearest triangle that a ray hits, from either side.</summary>
    public bool Ray(Ray ray, float length, out float distance, out Vector3 normal)
    {
        (distance, normal) = (length, default);
        if (nodes.Count == 0)
            return false;
        var hit = false;
        var inverse = Vector3.One / ray.Direction;
        Span<int> open = stackalloc int[64];
        var count = 0;
        open[count++] = 0;
        while (count > 0)
        {
            var node = nodes[open[--count]];
            if (!Crosses(node.Box, ray.Origin, inverse, distance))
                continue;
            if (node.Count == 0)
            {
                open[count++] = node.First;
                open[count++] = node.Second;
                continue;
            }
            for (var i = 0; i < node.Count; i++)
            {
                var (a, b, c) = this[order[node.First + i]];
                if (!HitsTriangle(ray, a, b, c, out var at) || at > distance)
                    continue;
                (distance, normal, hit) = (at, Maths.Normalize(Vector3.Cross(b - a, c - a)), true);
            }
        }
        if (Vector3.Dot(normal, ray.Direction) > 0)
            normal = -normal;
        return hit;
    }

    static bool Crosses(Bounds box, Vector3 origin, Vector3 inverse, float length)
    {
        var (a, b) = ((box.Min - origin) * inverse, (box.Max - origin) * inverse);
        var (near, far) = (Vector3.Min(a, b), Vector3.Max(a, b));
        var enter = MathF.Max(near.X, MathF.Max(near.Y, near.Z));
        var leave = MathF.Min(far.X, MathF.Min(far.Y, far.Z));
        return leave >= MathF.Max(enter, 0) && enter <= length;
    }

    static bool HitsTriangle(Ray ray, Vector3 a, Vector3 b, Vector3 c, out float distance)
    {
        distance = 0;
        var (ab, ac) = (b - a, c - a);
        var p = Vector3.Cross(ray.Direction, ac);
        var determinant = Vector3.Dot(ab, p);
        if (MathF.Abs(determinant) < 1e-9f)
            return false;
        var way = ray.Origin - a;
        var u = Vector3.Dot(way, p) / determinant;
        var q = Vector3.Cross(way, ab);
        var v = Vector3.Dot(ray.Direction, q) / determinant;
        distance = Vector3.Dot(ac, q) / determinant;
        return u >= 0 && v >= 0 && u + v <= 1 && distance >= 0;
    }

    int Build(int first, int count)
    {
        var box = Bounds.Nothing;
        var centers = Bounds.Nothing;
        for (var i = first; i < first + count; i++)
        {
            var (a, b, c) = this[order[i]];
            box = box.With(a).With(b).With(c);
            centers = centers.With((a + b + c) / 3);
        }
        var at = nodes.Count;
        nodes.Add(new Node(box, first, 0, count));
        if (count <= LeafSize)
            return at;
        var size = centers.Size;
        var axis = size.X >= size.Y && size.X >= size.Z ? 0 : size.Y >= size.Z ? 1 : 2;
        order.AsSpan(first, count).Sort((x, y) => Middle(x, axis).CompareTo(Middle(y, axis)));
        var left = Build(first, count / 2);
        var right = Build(first + (count / 2), count - (count / 2));
        nodes[at] = new Node(box, left, right, 0);
        return at;
    }

    float Middle(int triangle, int axis)
    {
        var (a, b, c) = this[triangle];
        return a[axis] + b[axis] + c[axis];
    }

    /// <summary>A leaf has a count of triangles from First on; an inner node has two nodes.</summary>
    readonly record struct Node(Bounds Box, int First, int Second, int Count);
}
