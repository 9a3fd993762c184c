/*
 * Finishes when a lock event has the chosen type and comes from a fitting locker. Happened doesn't
 * unsubscribe, so OnLock stays attached until Ignore runs.
 */
namespace Zelk;

/// <summary>Goes on when something is done with the lock of a door or a chest.</summary>
public sealed class OnLockInteractEventNode : EventNode
{
    string targetName = "";
    GameEvents.LockInteractEventType interactType = GameEvents.LockInteractEventType.LockCrack;

    protected override void Listen(GameEvents events) => events.onLockInteractEvent += OnLock;

    protected override void Ignore(GameEvents events) => events.onLockInteractEvent -= OnLock;

    protected override void Keys(NodeKeys keys)
    {
        keys.Text("targetName", ref targetName, always: true);
        keys.Choice("interactType", ref interactType);
    }

    void OnLock(LockerComponent locker, GameEvents.LockInteractEventType type)
    {
        // An empty targetName takes every lock; any other must equal the locker's name exactly, as
        // it isn't passed through Expand.
        if (type == interactType && (targetName.Length == 0 || locker.Name == targetName))
            Happened();
    }
}
