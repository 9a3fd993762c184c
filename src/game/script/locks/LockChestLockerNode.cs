namespace Zelk;

public sealed class LockChestLockerNode : LockNode
{
    protected override Locker? FindShut() => TryGet<ChestComponent>(out var chest) && !chest.CanClose() ? chest.locker : null;
}
