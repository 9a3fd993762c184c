/*
 * Wraps a HashSet and raises an event for each item that really comes or goes. Add, Remove and
 * Clear raise theirs directly, while the four bulk operations go through Change, which finds the
 * differences by comparing the set with a copy made before. Change does not call the virtual
 * methods, so a derived class that overrides Add or Remove does not see bulk changes there.
 */
using System.Collections;

namespace Zelk;

/// <summary>A set that tells what comes and goes; callbacks see it as it is afterwards.</summary>
public class ObservableSet<T> : ISet<T>
{
    readonly HashSet<T> _set = [];

    public event Action<T> OnItemAdded = delegate { };

    public event Action<T> OnItemRemoved = delegate { };

    public int Count => _set.Count;

    public bool IsReadOnly => false;

    public virtual bool Add(T item)
    {
        // An item that is there already leaves the set as it is and raises no event.
        if (!_set.Add(item))
            return false;
        OnItemAdded(item);
        return true;
    }

    /// <summary>
    /// ICollection wants an Add without a result; this one leads to the virtual Add, so overrides
    /// and events apply here, too.
    /// </summary>
    void ICollection<T>.Add(T item) => Add(item);

    public virtual bool Remove(T item)
    {
        if (!_set.Remove(item))
            return false;
        OnItemRemoved(item);
        return true;
    }

    public virtual void Clear()
    {
        // The items are copied because the set no longer has them when the listeners are told.
        var former = _set.ToArray();
        _set.Clear();
        foreach (var item in former)
            OnItemRemoved(item);
    }

    public void ExceptWith(IEnumerable<T> other) => Change(x => x.ExceptWith(other));

    public void IntersectWith(IEnumerable<T> other) => Change(x => x.IntersectWith(other));

    public void SymmetricExceptWith(IEnumerable<T> other) => Change(x => x.SymmetricExceptWith(other));

    public void UnionWith(IEnumerable<T> other) => Change(x => x.UnionWith(other));

    public bool Contains(T item) => _set.Contains(item);

    public void CopyTo(T[] array, int arrayIndex) => _set.CopyTo(array, arrayIndex);

    public bool IsProperSubsetOf(IEnumerable<T> other) => _set.IsProperSubsetOf(other);

    public bool IsProperSupersetOf(IEnumerable<T> other) => _set.IsProperSupersetOf(other);

    public bool IsSubsetOf(IEnumerable<T> other) => _set.IsSubsetOf(other);

    public bool IsSupersetOf(IEnumerable<T> other) => _set.IsSupersetOf(other);

    public bool Overlaps(IEnumerable<T> other) => _set.Overlaps(other);

    public bool SetEquals(IEnumerable<T> other) => _set.SetEquals(other);

    public HashSet<T>.Enumerator GetEnumerator() => _set.GetEnumerator();

    IEnumerator<T> IEnumerable<T>.GetEnumerator() => _set.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => _set.GetEnumerator();

    /// <summary>All removals are told before the first addition.</summary>
    void Change(Action<HashSet<T>> change)
    {
        // The whole set is copied even for a small change. For {1, 2}, SymmetricExceptWith {2, 3}
        // leaves {1, 3}, so 1 is told as removed and 3 as added.
        var before = new HashSet<T>(_set);
        change(_set);
        // ToArray fixes both results before the first callback; a lazy query would read the set
        // while a listener may be changing it.
        var removed = before.Where(x => !_set.Contains(x)).ToArray();
        var added = _set.Where(x => !before.Contains(x)).ToArray();
        foreach (var item in removed)
            OnItemRemoved(item);
        foreach (var item in added)
            OnItemAdded(item);
    }
}
