/*
 * Finds the colliders near a box or a ray without testing each one. The binary tree lives in an
 * array and links nodes by index: a leaf holds a collider, an inner node has two children and a
 * box around both. Add returns the leaf's index, which the caller needs for Move and Remove; it
 * holds until Remove, since rebalancing changes links and not slots. Insert and Detach relink
 * nodes, then Tidy repairs the boxes up to the root. Collect compares the roomy boxes, so its
 * results are candidates only.
 */
using System.Numerics;

namespace Zelk.Engine;

/// <summary>
/// All colliders in boxes within boxes. Each leaf has some room around its collider, so that small moves cost nothing.
/// </summary>
sealed class BoundsTree
{
    public const int None = -1;

    const float Room = 0.25f;

    Node[] nodes = new Node[64];
    int used;
    int free = None;
    int root = None;

    public int Add(Bounds box, Collider item)
    {
        var leaf = Take();
        nodes[leaf] = new Node { Box = box.Grown(Room), Item = item, Left = None, Right = None, Parent = None };
        Insert(leaf);
        return leaf;
    }

    public void Remove(int leaf)
    {
        Detach(leaf);
        Free(leaf);
    }

    public void Move(int leaf, Bounds box)
    {
        var old = nodes[leaf].Box;
        // The leaf stays while its box still encloses the new one and the sizes differ by less
        // than 2 (0.25 * 8). The size test refits a collider that shrank: from (4, 1, 1) to (1, 1,
        // 1) the difference is 3.
        if (Vector3.Min(old.Min, box.Min) == old.Min && Vector3.Max(old.Max, box.Max) == old.Max && (old.Size - box.Size).Length() < Room * 8)
            return;
        Detach(leaf);
        nodes[leaf].Box = box.Grown(Room);
        Insert(leaf);
    }

    public void Collect(Bounds box, List<Collider> into)
    {
        into.Clear();
        // Each visit takes one index off and puts at most two on, so the stack grows by at most
        // one a level.
        Span<int> open = stackalloc int[256];
        var count = root == None ? 0 : 1;
        if (count > 0)
            open[0] = root;
        while (count > 0)
        {
            ref var node = ref nodes[open[--count]];
            if (!node.Box.Meets(box))
                continue;
            if (node.Item is not null)
                into.Add(node.Item);
            else
                (open[count++], open[count++]) = (node.Left, node.Right);
        }
    }

    /// <summary>What a sphere may meet that moves along a ray.</summary>
    public void Collect(Ray ray, float radius, float length, List<Collider> into)
    {
        into.Clear();
        Span<int> open = stackalloc int[256];
        var count = root == None ? 0 : 1;
        if (count > 0)
            open[0] = root;
        while (count > 0)
        {
            ref var node = ref nodes[open[--count]];
            if (float.IsInfinity(node.Box.Grown(radius).Enter(ray, length)))
                continue;
            if (node.Item is not null)
                into.Add(node.Item);
            else
                (open[count++], open[count++]) = (node.Left, node.Right);
        }
    }

    /// <summary>
    /// Half the surface, which is enough for comparing: a box of 1 by 2 by 3 gives 2 + 6 + 3 = 11.
    /// </summary>
    static float Area(Bounds box)
    {
        var size = box.Size;
        return (size.X * size.Y) + (size.Y * size.Z) + (size.Z * size.X);
    }

    int Take()
    {
        if (free != None)
        {
            var reused = free;
            // Free slots form a chain through their Parent fields.
            free = nodes[reused].Parent;
            return reused;
        }
        // Resizing replaces the array, so no ref into nodes may be held across a call of Take.
        if (used == nodes.Length)
            Array.Resize(ref nodes, used * 2);
        return used++;
    }

    void Free(int node)
    {
        // The fresh node also drops the collider, which the array would otherwise keep alive.
        nodes[node] = new Node { Parent = free };
        free = node;
    }

    /// <summary>Goes down to where the boxes grow least, and makes a pair there.</summary>
    void Insert(int leaf)
    {
        if (root == None)
        {
            root = leaf;
            nodes[leaf].Parent = None;
            return;
        }
        var box = nodes[leaf].Box;
        var at = root;
        while (nodes[at].Item is null)
        {
            var here = Area(nodes[at].Box.With(box));
            var pair = 2 * here;
            // What every box on the way down pays for growing. If the area here goes from 10 to
            // 12, a pair costs 24 and passing 4; with child costs of 8 and 15 the sums are 12 and
            // 19, so the way leads left.
            var passing = 2 * (here - Area(nodes[at].Box));
            var left = Cost(nodes[at].Left, box) + passing;
            var right = Cost(nodes[at].Right, box) + passing;
            if (pair < left && pair < right)
                break;
            at = left < right ? nodes[at].Left : nodes[at].Right;
        }
        var above = nodes[at].Parent;
        var joined = Take();
        nodes[joined] = new Node { Parent = above, Left = at, Right = leaf };
        nodes[at].Parent = joined;
        nodes[leaf].Parent = joined;
        Replace(above, at, joined);
        Tidy(joined);
    }

    float Cost(int child, Bounds box)
    {
        var grown = Area(nodes[child].Box.With(box));
        // A leaf would need a new pair around it and costs that whole area; an inner node costs
        // only its growth.
        return nodes[child].Item is null ? grown - Area(nodes[child].Box) : grown;
    }

    void Detach(int leaf)
    {
        var pair = nodes[leaf].Parent;
        if (pair == None)
        {
            root = None;
            return;
        }
        // An inner node needs two children, so the sibling moves up into the pair's place and the
        // pair is freed. The leaf's own slot stays, for Move to insert again.
        var sibling = nodes[pair].Left == leaf ? nodes[pair].Right : nodes[pair].Left;
        var above = nodes[pair].Parent;
        nodes[sibling].Parent = above;
        Replace(above, pair, sibling);
        Free(pair);
        Tidy(above);
    }

    void Replace(int above, int old, int with)
    {
        if (above == None)
            root = with;
        else if (nodes[above].Left == old)
            nodes[above].Left = with;
        else
            nodes[above].Right = with;
    }

    /// <summary>Walks up, balances and fits the boxes again.</summary>
    void Tidy(int at)
    {
        while (at != None)
        {
            // Works from the bottom up, because Balance relies on the boxes of both children being
            // right already.
            Balance(at);
            Fit(at);
            at = nodes[at].Parent;
        }
    }

    void Fit(int at)
    {
        ref var node = ref nodes[at];
        node.Box = nodes[node.Left].Box.With(nodes[node.Right].Box);
    }

    /// <summary>Exchanges a child with a grandchild where that makes the boxes smaller; without it, things made in rows would share none.</summary>
    void Balance(int at)
    {
        var (left, right) = (nodes[at].Left, nodes[at].Right);
        // Starting from a gain of 0 means that only a real improvement causes an exchange.
        var best = (Gain: 0f, Child: None, Under: None, Grandchild: None);
        Weigh(left, right, ref best);
        Weigh(right, left, ref best);
        if (best.Child == None)
            return;
        Replace(at, best.Child, best.Grandchild);
        Replace(best.Under, best.Grandchild, best.Child);
        nodes[best.Grandchild].Parent = at;
        nodes[best.Child].Parent = best.Under;
        // Only this box changes: the node at the top still holds the same leaves.
        Fit(best.Under);
    }

    void Weigh(int child, int under, ref (float Gain, int Child, int Under, int Grandchild) best)
    {
        if (nodes[under].Item is not null)
            return;
        var now = Area(nodes[under].Box);
        var (a, b) = (nodes[under].Left, nodes[under].Right);
        // The area saved if child joins a and b moves up in its place: with 20 now and 12 for
        // child and a together, the gain is 8.
        var withA = now - Area(nodes[child].Box.With(nodes[a].Box));
        var withB = now - Area(nodes[child].Box.With(nodes[b].Box));
        if (withA > best.Gain)
            best = (withA, child, under, b);
        if (withB > best.Gain)
            best = (withB, child, under, a);
    }

    struct Node
    {
        public Bounds Box;
        public int Parent;
        public int Left;
        public int Right;
        public Collider? Item;
    }
}
