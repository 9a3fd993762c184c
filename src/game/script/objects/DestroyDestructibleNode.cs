/*
 * Listens to the event for destroyed things and goes on when one matches the wanted name or, if no
 * name is set, the wanted faction.
 */
namespace Zelk;

/// <summary>Goes on when a thing is destroyed, or a chest or door of some faction.</summary>
public sealed class DestroyDestructibleNode : EventNode
{
    string targetName = "";
    string targetFractionName = "";

    protected override void Listen(GameEvents events) => events.onDestroyDestructible += OnDestroy;

    protected override void Ignore(GameEvents events) => events.onDestroyDestructible -= OnDestroy;

    protected override void Keys(NodeKeys keys)
    {
        keys.Text("targetName", ref targetName, always: true);
        keys.Text("targetFractionName", ref targetFractionName, always: true);
    }

    void OnDestroy(EntityComponent destroyed)
    {
        // A name takes precedence, and the faction is then not looked at. With both texts empty
        // nothing matches. The faction test needs an entity that is a Locker, so other
        // destructibles can be matched by name only.
        if (targetName.Length > 0 ? destroyed.Name == Expand(targetName) : targetFractionName.Length > 0 && destroyed.Entity is Locker locker && locker.fraction == targetFractionName)
            Happened();
    }
}
