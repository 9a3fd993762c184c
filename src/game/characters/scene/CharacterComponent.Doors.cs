namespace Zelk;

public sealed partial class CharacterComponent
{
    /// <summary>True when a shut door is in the way and the character opens it.</summary>
    bool OpensDoor(Node step)
    {
        var body = Character.creatureProto;
        if (body == null || (body.creatureType != CreatureProto.CreatureType.Human && !body.HasAbility(CreatureProto.CreatureAbility.KnockingDoor)))
            return false;
        var door = FindDoorByLockable(step);
        if (door == null || door.IsOpen || door.door is not { } own || (own.lockLevel != 0 && !HasDoorKey(own)))
            return false;
        UseAnim(
            () =>
            {
                if (door == null || door.IsOpen)
                    return;
                door.OpenOrClose();
                own.lockLevel = 0;
                Game.World.gameEvents.OnLockInteract(door, GameEvents.LockInteractEventType.LockOpen);
            },
            "Use");
        return door.IsOpen || _waitAnimation;
    }

    /// <summary>In a fight people run through the locked doors of their own side.</summary>
    bool HasDoorKey(Door door) => Character._inBattle && Character.fraction == door.fraction;

    static DoorComponent? FindDoorByLockable(Node cell)
    {
        foreach (var door in Game.World.Entities.GetEntities<DoorComponent>())
            if (door.HasLockPoint(cell.GetPosition()))
                return door;
        return null;
    }
}
