namespace Zelk;

/// <summary>Opens the shut doors on the way, and holds the walk meanwhile.</summary>
sealed class DoorStop(CharacterComponent owner)
{
    /// <summary>The walk pauses while the hands open a door.</summary>
    bool movementWaitUse;

    /// <summary>The pause is over as soon as somebody walks on.</summary>
    bool discardMovementWaitUse;

    /// <summary>The first door whose way leads over a cell.</summary>
    public static DoorComponent? FindDoorByLockable(Node cell)
    {
        foreach (var door in Game.World.Entities.GetEntities<DoorComponent>())
            if (door.HasLockPoint(cell.GetPosition()))
                return door;
        return null;
    }

    /// <summary>Whether the character can get through a cell, if need be by opening its door.</summary>
    public bool LetsPass(Node cell) => !cell.lockable || (OpensDoors && FindDoorByLockable(cell).Exists(out var door) && HasWayThrough(door));

    /// <summary>True when a shut door is in the way and the character opens it.</summary>
    public bool Opens(Node next)
    {
        if (movementWaitUse || !OpensDoors)
            return false;
        var door = FindDoorByLockable(next);
        if (door == null || door.IsOpen || owner.Motions.IsBusy || !HasWayThrough(door))
            return false;
        (movementWaitUse, discardMovementWaitUse) = (true, false);
        owner.Motions.Use(
            () =>
            {
                if (door != null && !door.IsOpen)
                {
                    door.OpenOrClose();
                    Game.World.gameEvents.OnLockInteract(door, GameEvents.LockInteractEventType.LockOpen);
                    door.door!.lockLevel = 0;
                }
                movementWaitUse = false;
            },
            "Use");
        return true;
    }

    public void WalkOn() => discardMovementWaitUse |= movementWaitUse;

    public void Forget() => movementWaitUse = discardMovementWaitUse = false;

    bool OpensDoors => owner.Character.creatureProto.Exists(out var body) && (owner.IsHuman || body.HasAbility(CreatureProto.CreatureAbility.KnockingDoor));

    bool HasWayThrough(DoorComponent door) => door.door is { } own && (own.lockLevel == 0 || HasDoorKey(own));

    /// <summary>In a fight people run through the locked doors of their own side.</summary>
    bool HasDoorKey(Door door) => owner.InBattle && owner.Character.fraction == door.fraction;

    public bool Waits()
    {
        if (discardMovementWaitUse)
            movementWaitUse = discardMovementWaitUse = false;
        if (movementWaitUse)
            owner.Walker.Halt();
        return movementWaitUse;
    }
}
