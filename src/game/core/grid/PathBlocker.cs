/*
 * Closes the cells under the object's collider and keeps their ids, so that Unlock acts on the
 * same cells even if the collider has moved since.
 */
namespace Zelk;

/// <summary>Keeps walkers off the cells under an object's collider.</summary>
public sealed class PathBlocker : Component
{
    public bool cellOnEnable;
    public bool unCellOnDisable;

    /// <summary>
    /// Stops a second Lock, as from OnStart after OnEnable, from noting the cells again. It stays
    /// false when grid or collider is missing, so a later call can still succeed.
    /// </summary>
    [NonSerialized]
    bool _lock;

    readonly List<int> _lockCells = [];

    public void Lock()
    {
        var grid = Pathfinder.Instance;
        var collider = SceneObject.Get<Collider>();
        if (_lock || grid == null || collider == null)
            return;
        _lock = true;
        grid.LockByCollider(collider, false, _lockCells);
    }

    public void Unlock()
    {
        var grid = Pathfinder.Instance;
        if (!_lock || grid == null)
            return;
        _lock = false;
        grid.LockByCellList(_lockCells, true);
        _lockCells.Clear();
    }

    protected override void OnStart() => Lock();

    protected override void OnEnable()
    {
        if (cellOnEnable)
            Lock();
    }

    protected override void OnDisable()
    {
        if (unCellOnDisable)
            Unlock();
    }
}
