/*
 * Answers ray, nearest-point and box queries on a fixed set of triangles, through a binary tree of
 * boxes kept in one array. The constructor copies the scaled corners and starts the sort in a
 * task; Cast, Nearest and Collect take the tree from that task, blocking until it is done, and
 * walk it with a small stack of node numbers. Leaves point to ranges of a shuffled list of
 * triangle numbers, while the corners stay in place. Nothing is written after the sort, so queries
 * can overlap. Bounds, Corners and Furthest need no tree and don't wait.
 */
using System.Numerics;

namespace Zelk.Engine;

/// <summary>
/// Triangles sorted into boxes within boxes, so that a query looks at a few of many. Another thread sorts them; the first
/// query waits for it.
/// </summary>
public sealed class TriangleTree
{
    /// <summary>
    /// Must be at least 3: the left half has the places from at + 1 to at + half - 1, and a half of
    /// one triangle would get none.
    /// </summary>
    const int LeafSize = 4;

    /// <summary>Halves of more triangles than this are sorted at the same time.</summary>
    const int Many = 10000;

    readonly Vector3[] corners;
    /// <summary>
    /// Triangle numbers in tree order. Sort fills and shuffles it on other threads, so read it only
    /// after sorted.Result.
    /// </summary>
    readonly int[] order;
    readonly Task<Node[]> sorted;

    public TriangleTree(Vector3[] positions, int[][] submeshes, Vector3 scale)
    {
        corners = new Vector3[submeshes.Sum(x => x.Length)];
        var at = 0;
        // Triangles are numbered on through the submeshes: if the first has 6 indices, the second
        // starts at triangle 2.
        foreach (var triangles in submeshes)
            foreach (var corner in triangles)
                corners[at++] = positions[corner] * scale;
        order = new int[corners.Length / 3];
        Bounds = Bounds.Of(corners);
        // Comes last, because Sort reads corners and order at once from another thread.
        sorted = Task.Run(Sort);
    }

    public Bounds Bounds { get; }

    public (Vector3 A, Vector3 B, Vector3 C) Corners(int triangle) =>
        (corners[triangle * 3], corners[(triangle * 3) + 1], corners[(triangle * 3) + 2]);

    /// <summary>The first triangle whose front the ray meets.</summary>
    public bool Cast(Ray ray, float length, out float distance, out Vector3 normal)
    {
        (distance, normal) = (length, default);
        var found = false;
        Span<int> open = stackalloc int[64];
        var nodes = sorted.Result;
        // The root is node 0, which the zeroed first slot of the stack already names. An empty
        // mesh has no nodes and skips the loop.
        var count = nodes.Length > 0 ? 1 : 0;
        while (count > 0)
        {
            var node = nodes[open[--count]];
            // Distance shrinks with each hit, so boxes that begin behind the best hit so far drop
            // out.
            if (float.IsInfinity(node.Box.Enter(ray, distance)))
                continue;
            if (node.Count == 0)
            {
                open[count++] = node.Left;
                open[count++] = node.Right;
                continue;
            }
            for (var i = node.Left; i < node.Left + node.Count; i++)
            {
                var (a, b, c) = Corners(order[i]);
                if (!Meets(ray, a, b, c, out var at) || at > distance)
                    continue;
                (distance, normal, found) = (at, Maths.Normalize(Vector3.Cross(b - a, c - a)), true);
            }
        }
        return found;
    }

    public bool Nearest(Vector3 point, float most, out Vector3 nearest) => Nearest(point, most, out nearest, out _, out _);

    /// <summary>
    /// Also tells the triangle, and whether the point lies before the surface. At an edge several triangles are equally near:
    /// whoever is before one of them is before all.
    /// </summary>
    public bool Nearest(Vector3 point, float most, out Vector3 nearest, out int triangle, out bool before)
    {
        // Slack on squared distances, within which two triangles count as equally near.
        const float Same = 1e-6f;
        (nearest, triangle, before) = (point, -1, true);
        var best = most * most;
        Span<int> open = stackalloc int[64];
        var nodes = sorted.Result;
        var count = nodes.Length > 0 ? 1 : 0;
        while (count > 0)
        {
            var node = nodes[open[--count]];
            if (Away(node.Box, point) > best + Same)
                continue;
            if (node.Count == 0)
            {
                // The nearer half is looked at first, which mostly rules out the other.
                var swap = Away(nodes[node.Left].Box, point) < Away(nodes[node.Right].Box, point);
                // The stack is emptied from its end, so the nearer half goes in last.
                open[count++] = swap ? node.Right : node.Left;
                open[count++] = swap ? node.Left : node.Right;
                continue;
            }
            for (var i = node.Left; i < node.Left + node.Count; i++)
            {
                var (a, b, c) = Corners(order[i]);
                var place = NearestOn(a, b, c, point);
                var away = Vector3.DistanceSquared(place, point);
                if (away > best + Same)
                    continue;
                var front = Vector3.Dot(point - a, Vector3.Cross(b - a, c - a)) >= 0;
                // An earlier "before" holds only while this triangle is no more than Same nearer;
                // a clearly nearer one decides alone. This must be worked out before best changes
                // in the next step.
                before = front || (triangle >= 0 && before && away >= best - Same);
                if (away <= best || triangle < 0)
                    (best, nearest, triangle) = (away, place, order[i]);
            }
        }
        return triangle >= 0;
    }

    /// <summary>Triangles near a box, as many as fit; gives their number.</summary>
    public int Collect(Bounds box, Span<int> into)
    {
        // Only node boxes are tested, so a leaf that meets the box gives all its triangles, even
        // those outside it. A result equal to the length of the span may mean that some were left
        // out.
        var made = 0;
        Span<int> open = stackalloc int[64];
        var nodes = sorted.Result;
        var count = nodes.Length > 0 ? 1 : 0;
        while (count > 0)
        {
            var node = nodes[open[--count]];
            if (!node.Box.Meets(box))
                continue;
            if (node.Count == 0)
            {
                open[count++] = node.Left;
                open[count++] = node.Right;
                continue;
            }
            for (var i = node.Left; i < node.Left + node.Count && made < into.Length; i++)
                into[made++] = order[i];
        }
        return made;
    }

    public Vector3 Furthest(Vector3 direction)
    {
        // Goes through all corners; the first of equals wins, and a mesh without corners gives
        // zero.
        var (best, found) = (float.NegativeInfinity, Vector3.Zero);
        foreach (var corner in corners)
        {
            var along = Vector3.Dot(corner, direction);
            if (along > best)
                (best, found) = (along, corner);
        }
        return found;
    }

    /// <summary>
    /// Rules out the corners and edges one after another by the signs of dot products; what remains
    /// lies over the face. With a (0,0,0), b (2,0,0), c (0,0,2) and point (1,5,-1), d1 is 2, d3 is
    /// -2 and vc is -8, so the edge ab gives (1,0,0).
    /// </summary>
    internal static Vector3 NearestOn(Vector3 a, Vector3 b, Vector3 c, Vector3 point)
    {
        var (ab, ac, ap) = (b - a, c - a, point - a);
        var (d1, d2) = (Vector3.Dot(ab, ap), Vector3.Dot(ac, ap));
        if (d1 <= 0 && d2 <= 0)
            return a;
        var bp = point - b;
        var (d3, d4) = (Vector3.Dot(ab, bp), Vector3.Dot(ac, bp));
        if (d3 >= 0 && d4 <= d3)
            return b;
        var vc = (d1 * d4) - (d3 * d2);
        if (vc <= 0 && d1 >= 0 && d3 <= 0)
            return a + (ab * (d1 / (d1 - d3)));
        var cp = point - c;
        var (d5, d6) = (Vector3.Dot(ab, cp), Vector3.Dot(ac, cp));
        if (d6 >= 0 && d5 <= d6)
            return c;
        var vb = (d5 * d2) - (d1 * d6);
        if (vb <= 0 && d2 >= 0 && d6 <= 0)
            return a + (ac * (d2 / (d2 - d6)));
        var va = (d3 * d6) - (d5 * d4);
        if (va <= 0 && d4 - d3 >= 0 && d5 - d6 >= 0)
            return b + ((c - b) * ((d4 - d3) / (d4 - d3 + d5 - d6)));
        // Over the face, vb and vc divided by the sum are the weights of b and c; a gets the rest.
        var whole = 1 / (va + vb + vc);
        return a + (ab * (vb * whole)) + (ac * (vc * whole));
    }

    static float Away(in Bounds box, Vector3 point) => Vector3.DistanceSquared(box.Nearest(point), point);

    static bool Meets(Ray ray, Vector3 a, Vector3 b, Vector3 c, out float distance)
    {
        distance = 0;
        var (ab, ac) = (b - a, c - a);
        var face = Vector3.Cross(ab, ac);
        var against = -Vector3.Dot(ray.Direction, face);
        // Positive only when the ray runs against the face normal, so backs, edge-on rays and
        // triangles without area end here.
        if (against <= 1e-12f)
            return false;
        var way = ray.Origin - a;
        distance = Vector3.Dot(way, face) / against;
        if (distance < 0)
            return false;
        var side = Vector3.Cross(way, ray.Direction);
        var u = Vector3.Dot(ac, side) / against;
        var v = -Vector3.Dot(ab, side) / against;
        // u and v are the weights of b and c at the hit. The slack keeps rays from slipping
        // between two triangles at their common edge.
        return u >= -1e-5f && v >= -1e-5f && u + v <= 1.00001f;
    }

    Node[] Sort()
    {
        // A half never needs more nodes than it has triangles, so each has places of its own.
        var nodes = new Node[order.Length];
        // Indexed by triangle number, so they stay right while order is shuffled.
        var middles = new Vector3[order.Length];
        for (var i = 0; i < middles.Length; i++)
            (order[i], middles[i]) = (i, (corners[i * 3] + corners[(i * 3) + 1] + corners[(i * 3) + 2]) / 3);
        if (order.Length > 0)
            Build(nodes, 0, 0, order.Length, middles, new float[order.Length]);
        return nodes;
    }

    /// <summary>
    /// Sorts one range of order and writes its node at a known place. With 10 triangles at node 0,
    /// half is 5: the left half starts at node 1, the right at node 5. Places left over stay empty
    /// and no node points to them.
    /// </summary>
    void Build(Node[] nodes, int at, int first, int count, Vector3[] middles, float[] places)
    {
        var box = Bounds.Nothing;
        var spread = Bounds.Nothing;
        for (var i = first; i < first + count; i++)
        {
            var (a, b, c) = Corners(order[i]);
            box = box.With(a).With(b).With(c);
            spread = spread.With(middles[order[i]]);
        }
        if (count <= LeafSize)
        {
            nodes[at] = new Node(box, first, 0, count);
            return;
        }
        var size = spread.Size;
        // The axis along which the middles spread most; the box would not do, as the sort goes by
        // middles.
        var axis = size.X > size.Y && size.X > size.Z ? Vector3.UnitX : size.Y > size.Z ? Vector3.UnitY : Vector3.UnitZ;
        // Sorted by numbers beside them: a comparison of our own would be called for each pair.
        for (var i = first; i < first + count; i++)
            places[i] = Vector3.Dot(middles[order[i]], axis);
        places.AsSpan(first, count).Sort(order.AsSpan(first, count));
        // Split by number, not by place, so even triangles with the same middle are halved. A
        // million make 18 levels, far within the 64 slots of the queries.
        var half = count / 2;
        nodes[at] = new Node(box, at + 1, at + half, 0);
        if (count > Many)
        {
            BuildBoth(nodes, at, first, count, middles, places);
            return;
        }
        Build(nodes, at + 1, first, half, middles, places);
        Build(nodes, at + half, first + half, count - half, middles, places);
    }

    /// <summary>
    /// The halves write to separate ranges of nodes, order and places, so they need no lock. Having
    /// the lambdas here spares Build a closure on every call.
    /// </summary>
    void BuildBoth(Node[] nodes, int at, int first, int count, Vector3[] middles, float[] places)
    {
        var half = count / 2;
        Parallel.Invoke(
            () => Build(nodes, at + 1, first, half, middles, places),
            () => Build(nodes, at + half, first + half, count - half, middles, places));
    }

    /// <summary>A leaf has a count, and its triangles start at the left number; others have two nodes.</summary>
    readonly record struct Node(Bounds Box, int Left, int Right, int Count);
}
