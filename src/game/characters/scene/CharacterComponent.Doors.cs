namespace Zelk;

public sealed partial class CharacterComponent
{
    /// <summary>The walk pauses while the hands open a door.</summary>
    [NonSerialized]
    bool movementWaitUse;

    /// <summary>The pause is over as soon as somebody walks on.</summary>
    [NonSerialized]
    bool discardMovementWaitUse;

    /// <summary>The first door whose way leads over a cell.</summary>
    public static DoorComponent? FindDoorByLockable(Node cell)
    {
        foreach (var door in Game.World.Entities.GetEntities<DoorComponent>())
            if (door.HasLockPoint(cell.GetPosition()))
                return door;
        return null;
    }

    /// <summary>True when a shut door is in the way and the character opens it.</summary>
    bool ProcessDoorStop()
    {
        var body = Character.creatureProto;
        if (movementWaitUse || body == null || (!IsHuman && !body.HasAbility(CreatureProto.CreatureAbility.KnockingDoor)))
            return false;
        var door = FindDoorByLockable(_path[0]);
        if (door == null || door.IsOpen || _waitAnimation || door.door is not { } own || (own.lockLevel != 0 && !HasDoorKey(own)))
            return false;
        (movementWaitUse, discardMovementWaitUse) = (true, false);
        UseAnim(
            () =>
            {
                if (door != null && !door.IsOpen)
                {
                    door.OpenOrClose();
                    Game.World.gameEvents.OnLockInteract(door, GameEvents.LockInteractEventType.LockOpen);
                    own.lockLevel = 0;
                }
                movementWaitUse = false;
            },
            "Use");
        return true;
    }

    /// <summary>In a fight people run through the locked doors of their own side.</summary>
    bool HasDoorKey(Door door) => InBattle && Character.fraction == door.fraction;

    bool WaitsAtDoor()
    {
        if (discardMovementWaitUse)
            movementWaitUse = discardMovementWaitUse = false;
        if (movementWaitUse)
            _moveSpeed = _moveSpeedDesired = 0;
        return movementWaitUse;
    }
}
