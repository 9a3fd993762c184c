/*
 * Wraps a Dictionary and raises an event after each change to it. Every write ends in the indexer,
 * Add, Remove or Clear, while reads go straight to _dict. Listeners run before the writing method
 * returns, so they already find the new state and an exception of theirs reaches the writer.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Zelk;

/// <summary>A map that tells what is stored, also when a key gets the value it had, and what goes.</summary>
public class ObservableDictionary<TK, TV> : IDictionary<TK, TV> where TK : notnull
{
    readonly Dictionary<TK, TV> _dict;

    public ObservableDictionary()
        : this(null)
    {
    }

    /// <summary>For keys that compare in a way of their own.</summary>
    public ObservableDictionary(IEqualityComparer<TK>? comparer) => _dict = new Dictionary<TK, TV>(comparer);

    /// <summary>
    /// The empty delegate lets the event be raised without a check for null.
    /// </summary>
    public event Action<TK, TV> ItemAdded = delegate { };

    public event Action<TK> ItemRemoved = delegate { };

    public ICollection<TK> Keys => _dict.Keys;

    public ICollection<TV> Values => _dict.Values;

    public int Count => _dict.Count;

    public bool IsReadOnly => false;

    public TV this[TK key]
    {
        get => _dict[key];
        set
        {
            // Replacing a value raises ItemAdded alone; ItemRemoved is not raised for the former
            // value.
            _dict[key] = value;
            ItemAdded(key, value);
        }
    }

    public void Add(TK key, TV value)
    {
        // Throws on a key that is there already, and then no event is raised.
        _dict.Add(key, value);
        ItemAdded(key, value);
    }

    public void Add(KeyValuePair<TK, TV> item) => Add(item.Key, item.Value);

    public bool Remove(TK key)
    {
        if (!_dict.Remove(key))
            return false;
        ItemRemoved(key);
        return true;
    }

    /// <summary>
    /// Removes the key only if its value equals the given one, too.
    /// </summary>
    public bool Remove(KeyValuePair<TK, TV> item) => Contains(item) && Remove(item.Key);

    public void Clear()
    {
        // The keys are copied first because they are gone after Clear, and listeners hear of them
        // only when the map has been emptied.
        var former = _dict.Keys.ToArray();
        _dict.Clear();
        foreach (var key in former)
            ItemRemoved(key);
    }

    public bool ContainsKey(TK key) => _dict.ContainsKey(key);

    public bool TryGetValue(TK key, [MaybeNullWhen(false)] out TV value) => _dict.TryGetValue(key, out value);

    public bool Contains(KeyValuePair<TK, TV> item) =>
        _dict.TryGetValue(item.Key, out var value) && EqualityComparer<TV>.Default.Equals(value, item.Value);

    public void CopyTo(KeyValuePair<TK, TV>[] array, int arrayIndex) => ((ICollection<KeyValuePair<TK, TV>>)_dict).CopyTo(array, arrayIndex);

    /// <summary>
    /// As a struct, the enumerator spares a foreach over this class an allocation.
    /// </summary>
    public Dictionary<TK, TV>.Enumerator GetEnumerator() => _dict.GetEnumerator();

    IEnumerator<KeyValuePair<TK, TV>> IEnumerable<KeyValuePair<TK, TV>>.GetEnumerator() => _dict.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => _dict.GetEnumerator();
}
