/*
 * Entries sit in an array of slots; used counts the slots ever taken, Count those filled now. Find
 * compares keys one by one until an append brings used above FewKeys; from then on the index
 * answers, and Set and Remove must keep it in step. A slot number holds until its entry is
 * removed, whereas positions shift with removals. Each change raises version, by which a running
 * Enumerator notices it.
 */
namespace JSon;

/// <summary>
/// A map that keeps its order: a new key goes to the end or, after removals, to the place vacated last.
/// Saved texts depend on it. Most records have a few keys, for which comparing beats hashing.
/// </summary>
public sealed class KeyedSlots
{
    const int FewKeys = 10;

    Slot[] slots = [];
    Dictionary<string, int>? index;
    int used;
    int vacated = -1;
    int version;

    public int Count { get; private set; }

    public int Find(string key)
    {
        if (index is not null)
            return index.GetValueOrDefault(key, -1);
        for (var i = 0; i < used; i++)
            if (slots[i].Key is { } own && (ReferenceEquals(own, key) || own == key))
                return i;
        return -1;
    }

    public JNode ValueOf(int slot) => slots[slot].Value!;

    /// <summary>The slot at a position of the order, or -1.</summary>
    public int SlotAt(int position)
    {
        if (position < 0 || position >= Count)
            return -1;
        // Without gaps, position and slot agree. With slot 1 of 3 vacated, position 1 skips it and
        // gives slot 2.
        if (Count == used)
            return position;
        for (var i = 0; i < used; i++)
            if (slots[i].Key is not null && position-- == 0)
                return i;
        return -1;
    }

    public void Replace(int slot, JNode value)
    {
        slots[slot].Value = value;
        version++;
    }

    public void Set(string key, JNode value)
    {
        var slot = Find(key);
        if (slot >= 0)
        {
            Replace(slot, value);
            return;
        }
        if (vacated >= 0)
        {
            // Vacated slots form a chain, last one first: after removing slot 1 and then slot 3,
            // the next new key takes 3 and the one after it 1.
            slot = vacated;
            vacated = slots[slot].NextVacated;
        }
        else
        {
            if (used == slots.Length)
                Array.Resize(ref slots, Math.Max(4, used * 2));
            slot = used++;
        }
        slots[slot] = new Slot { Key = key, Value = value };
        Count++;
        version++;
        // The eleventh slot builds the index, which then stays, however many entries are removed.
        if (index is not null)
            index[key] = slot;
        else if (used > FewKeys)
            MakeIndex();
    }

    public JNode Remove(int slot)
    {
        var removed = slots[slot].Value!;
        index?.Remove(slots[slot].Key!);
        // The key must leave the index before this line wipes it. A null Key marks the slot as
        // vacated, so searches and walks pass over it.
        slots[slot] = new Slot { NextVacated = vacated };
        vacated = slot;
        Count--;
        version++;
        return removed;
    }

    public Enumerator GetEnumerator() => new(this);

    void MakeIndex()
    {
        index = new Dictionary<string, int>(used * 2);
        for (var i = 0; i < used; i++)
            if (slots[i].Key is { } key)
                index[key] = i;
    }

    struct Slot
    {
        public string? Key;
        public JNode? Value;
        public int NextVacated;
    }

    /// <summary>Changing the map meanwhile ends the walk with an error.</summary>
    public struct Enumerator(KeyedSlots map)
    {
        readonly int version = map.version;
        int at = -1;

        public readonly KeyValuePair<string, JNode> Current => new(map.slots[at].Key!, map.slots[at].Value!);

        public bool MoveNext()
        {
            if (version != map.version)
                throw new InvalidOperationException("The object was changed while its entries were being walked.");
            while (++at < map.used)
                if (map.slots[at].Key is not null)
                    return true;
            return false;
        }
    }
}
