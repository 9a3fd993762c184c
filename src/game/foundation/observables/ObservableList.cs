/*
 * Wraps a List and raises an event for each item that comes, goes or is exchanged. Adding,
 * inserting, removing and exchanging change the list first and then tell the listeners, while
 * Clear tells them first. The events carry the items without their places, so a listener that
 * needs the index has to look it up.
 */
using System.Collections;

namespace Zelk;

/// <summary>A list that tells what comes, goes and is exchanged.</summary>
public class ObservableList<T> : IList<T> where T : class
{
    readonly List<T> _list = [];

    public event Action<T> ItemAdded = delegate { };

    public event Action<T> ItemRemoved = delegate { };

    /// <summary>The old and the new item.</summary>
    public event Action<T, T> ItemChanged = delegate { };

    public int Count => _list.Count;

    public bool IsReadOnly => false;

    public T this[int index]
    {
        get => _list[index];
        set
        {
            var old = _list[index];
            // Only the same object counts as no change; another one that is merely equal is stored
            // and told.
            if (ReferenceEquals(old, value))
                return;
            _list[index] = value;
            ItemChanged(old, value);
        }
    }

    public virtual void Add(T item)
    {
        _list.Add(item);
        ItemAdded(item);
    }

    public virtual void Insert(int index, T item)
    {
        _list.Insert(index, item);
        ItemAdded(item);
    }

    public virtual bool Remove(T item)
    {
        // Takes out the first equal item only: removing a from a, b, a leaves b, a and raises one
        // event.
        if (!_list.Remove(item))
            return false;
        ItemRemoved(item);
        return true;
    }

    /// <summary>A place outside the list is ignored.</summary>
    public virtual void RemoveAt(int index)
    {
        if (index < 0 || index >= _list.Count)
            return;
        var item = _list[index];
        _list.RemoveAt(index);
        ItemRemoved(item);
    }

    /// <summary>Tells of every item while all are still in place, then empties the list.</summary>
    public virtual void Clear()
    {
        // The loop runs over a copy, since a listener that changes the list would make an
        // enumeration of the list itself throw.
        foreach (var item in _list.ToArray())
            ItemRemoved(item);
        _list.Clear();
    }

    public int IndexOf(T item) => _list.IndexOf(item);

    public bool Contains(T item) => _list.Contains(item);

    public void CopyTo(T[] array, int arrayIndex) => _list.CopyTo(array, arrayIndex);

    public List<T>.Enumerator GetEnumerator() => _list.GetEnumerator();

    IEnumerator<T> IEnumerable<T>.GetEnumerator() => _list.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => _list.GetEnumerator();
}
