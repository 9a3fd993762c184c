/*
 * Keeps components sorted by ascending Id and calls one hook on each per pass. While Run is under
 * way the list keeps its length: Add puts newcomers in joining and Remove leaves a null hole, so
 * the loop index stays right. After the pass the holes go first, then the newcomers are inserted.
 */
namespace Zelk.Engine;

/// <summary>Components visited every frame, by age. Those that join during a pass wait for the next one.</summary>
sealed class StepList(Hook hook)
{
    readonly List<Component?> items = [];
    readonly List<Component> joining = [];
    bool running;
    bool hasHoles;

    public void Add(Component component)
    {
        if (running)
            joining.Add(component);
        else
            Insert(component);
    }

    public void Remove(Component component)
    {
        joining.Remove(component);
        var at = Find(component.Id);
        if (at < 0)
            return;
        items[at] = null;
        hasHoles = true;
        if (!running)
            Tidy();
    }

    public void Run()
    {
        running = true;
        for (var i = 0; i < items.Count; i++)
            if (items[i] is { } component)
                Lifecycle.Call(component, hook);
        running = false;
        // Must come before the inserts, because Insert reads the last item's Id and a hole there
        // would be null.
        Tidy();
        foreach (var component in joining)
            Insert(component);
        joining.Clear();
    }

    void Insert(Component component)
    {
        if (items.Count == 0 || items[^1]!.Id < component.Id)
        {
            items.Add(component);
            return;
        }
        var at = Find(component.Id);
        if (at < 0)
            items.Insert(~at, component);
    }

    void Tidy()
    {
        if (!hasHoles)
            return;
        items.RemoveAll(static x => x is null);
        hasHoles = false;
    }

    int Find(int id)
    {
        var (low, high) = (0, items.Count - 1);
        while (low <= high)
        {
            var middle = (low + high) / 2;
            var probe = middle;
            // Holes have no age: step to the next one that has.
            while (probe <= high && items[probe] is null)
                probe++;
            if (probe > high)
            {
                // Only holes from middle up to high, so the search goes on below middle.
                high = middle - 1;
                continue;
            }
            var found = items[probe]!.Id;
            if (found == id)
                return probe;
            if (found < id)
                low = probe + 1;
            else
                high = middle - 1;
        }
        // The complement of the insertion point, negative even for 0: seeking 5 among 3, 7, 9
        // gives ~1 = -2, and Insert turns it back into 1.
        return ~low;
    }
}
