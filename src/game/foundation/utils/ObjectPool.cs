namespace Zelk.Common;

/// <summary>Keeps objects that are made often, such as the rows of a list, for the next use.</summary>
public class ObjectPool<T>(Func<T?> onCreate, int growthLimit = ObjectPool<T>.NO_GROWTH_LIMIT) where T : class
{
    public const int NO_GROWTH_LIMIT = -1;

    readonly Stack<T> _pool = new();
    readonly List<T> _inUse = [];
    readonly Func<T?> _factroy = onCreate;
    readonly int _growthLimit = growthLimit;

    /// <summary>A free object or a new one; none when more than the limit are in use.</summary>
    public T? Get(Action<T>? onGet = null)
    {
        if (!_pool.TryPop(out var found))
        {
            if (_growthLimit != NO_GROWTH_LIMIT && _inUse.Count > _growthLimit)
                return null;
            found = _factroy();
        }
        if (found is null)
            return null;
        _inUse.Add(found);
        onGet?.Invoke(found);
        return found;
    }

    public void Release(T t, Action<T>? onRelease = null)
    {
        _inUse.Remove(t);
        _pool.Push(t);
        onRelease?.Invoke(t);
    }

    public void ReleaseAll()
    {
        foreach (var used in _inUse)
            _pool.Push(used);
        _inUse.Clear();
    }

    /// <summary>Takes everything back and hands each object to the callback; without one they stay for later.</summary>
    public void DestroyAll(Action<T>? onDestroy)
    {
        ReleaseAll();
        if (onDestroy is null)
            return;
        for (var left = _pool.Count; left > 0; left--)
            onDestroy(_pool.Pop());
    }
}
