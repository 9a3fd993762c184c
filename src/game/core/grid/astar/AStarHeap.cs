namespace AStar;

/// <summary>Less than zero when the first comes before the second.</summary>
public delegate int CompareFunction(AStarPathNode a, AStarPathNode b);

/// <summary>A cell on the way of a search.</summary>
public sealed class AStarPathNode
{
    public int x;
    public int y;

    /// <summary>The cost so far, and a guess of what is left.</summary>
    public int g;

    public int h;
    public AStarPathNode? parent;
}

/// <summary>Keeps the best cell on top. Behind the live ones lie old entries, which are written over.</summary>
public sealed class AStarHeap
{
    readonly List<AStarPathNode> arr = [];
    CompareFunction cmpfn = AStarPath._A_STAR_cmp_nodes;
    int top;

    public int GetTop => top;

    public void SetCompareFunction(CompareFunction fn) => cmpfn = fn;

    public AStarPathNode GetNode(int idx) => arr[idx];

    public void Reset()
    {
        arr.Clear();
        top = 0;
    }

    public void Clear() => top = 0;

    public void Push(AStarPathNode ptr)
    {
        if (top == arr.Count)
            arr.Add(ptr);
        else
            arr[top] = ptr;
        Rearrange(top++);
    }

    public AStarPathNode? Pop()
    {
        if (top < 1)
            return null;
        var best = arr[0];
        arr[0] = arr[--top];
        for (var a = 0; ;)
        {
            var child = (2 * a) + 1;
            if (child + 1 < top && cmpfn(arr[child], arr[child + 1]) >= 0)
                child++;
            if (child >= top || cmpfn(arr[a], arr[child]) <= 0)
                return best;
            (arr[a], arr[child]) = (arr[child], arr[a]);
            a = child;
        }
    }

    /// <summary>After an entry became better.</summary>
    public void Rearrange(int position)
    {
        while (position > 0 && ((position + 1) / 2) - 1 is var above && cmpfn(arr[position], arr[above]) < 0)
        {
            (arr[position], arr[above]) = (arr[above], arr[position]);
            position = above;
        }
    }

    /// <summary>Where a cell is among the live entries; -1 for nowhere.</summary>
    public int Find(int x, int y)
    {
        for (var i = 0; i < top; i++)
            if (arr[i].x == x && arr[i].y == y)
                return i;
        return -1;
    }
}
