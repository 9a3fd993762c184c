namespace Zelk;

public sealed class LockDoorLockerNode : LockNode
{
    protected override Locker? FindShut() => TryGet<DoorComponent>(out var door) && !door.IsOpen ? door.locker : null;
}
