namespace Zelk;

/// <summary>Locks what is shut, or unlocks it with level 0.</summary>
public abstract class LockNode : FindObjectNode
{
    int lockLevel;

    public override void Start()
    {
        if (FindShut() is { } locker)
            locker.lockLevel = lockLevel;
    }

    protected abstract Locker? FindShut();

    protected override void Keys(NodeKeys keys)
    {
        keys.Number("lockLevel", ref lockLevel);
        base.Keys(keys);
    }
}
