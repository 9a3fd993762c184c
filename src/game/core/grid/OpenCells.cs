namespace Zelk;

/// <summary>The cells that a search has yet to look at, the cheapest first.</summary>
sealed class OpenCells
{
    readonly List<WalkNode> heap = [];

    public int Count => heap.Count;

    public IReadOnlyList<WalkNode> All => heap;

    public void Clear() => heap.Clear();

    public void Add(WalkNode cell)
    {
        cell.sortedIndex = heap.Count;
        heap.Add(cell);
        Rise(cell);
    }

    /// <summary>After a cell became cheaper. It never passes one that costs the same.</summary>
    public void Rise(WalkNode cell)
    {
        var place = cell.sortedIndex;
        while (place > 0 && heap[(place - 1) / 2] is var above && cell.F < above.F)
        {
            Put(above, place);
            place = (place - 1) / 2;
        }
        Put(cell, place);
    }

    public WalkNode TakeLowest()
    {
        var lowest = heap[0];
        var last = heap[^1];
        heap.RemoveAt(heap.Count - 1);
        if (heap.Count == 0)
            return lowest;
        var place = 0;
        while (Lower(place) is { } below && below.F < last.F)
        {
            var free = below.sortedIndex;
            Put(below, place);
            place = free;
        }
        Put(last, place);
        return lowest;
    }

    /// <summary>The cheaper of two below a place; of equals the left one.</summary>
    WalkNode? Lower(int place)
    {
        var left = (place * 2) + 1;
        if (left >= heap.Count)
            return null;
        return left + 1 < heap.Count && heap[left + 1].F < heap[left].F ? heap[left + 1] : heap[left];
    }

    void Put(WalkNode cell, int place)
    {
        heap[place] = cell;
        cell.sortedIndex = place;
    }
}
