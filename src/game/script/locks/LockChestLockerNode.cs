namespace Zelk;

/// <summary>Locks a chest that is shut, or unlocks it with level 0.</summary>
public sealed class LockChestLockerNode : LockNode
{
    protected override Locker? FindShut() => TryGet<ChestComponent>(out var chest) && !chest.CanClose() ? chest.locker : null;
}
