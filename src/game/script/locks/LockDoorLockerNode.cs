namespace Zelk;

/// <summary>Locks a door that is shut, or unlocks it with level 0.</summary>
public sealed class LockDoorLockerNode : LockNode
{
    protected override Locker? FindShut() => TryGet<DoorComponent>(out var door) && !door.IsOpen ? door.locker : null;
}
