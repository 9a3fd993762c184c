/*
 * Listens for consumables that the player applies, and goes on when both the item and the receiver
 * are the wanted ones.
 */
namespace Zelk;

/// <summary>Goes on when the player gives somebody something to eat, drink or take.</summary>
public sealed class CharacterConsumableApplyNode : EventNode
{
    Item? item;
    string objectName = "";

    protected override void Listen(GameEvents events) => events.onPlayerConsumableApply += OnApply;

    protected override void Ignore(GameEvents events) => events.onPlayerConsumableApply -= OnApply;

    protected override void Keys(NodeKeys keys)
    {
        keys.Thing("item", ref item);
        keys.Text("objectName", ref objectName);
    }

    void OnApply(Item applied, CharacterComponent receiver)
    {
        // Looked up at each event, so an object that appears after listening began can still
        // match.
        var target = GetObjectByName(objectName);
        // Prototypes are compared, not instances, so any item of the same kind will do. Receivers
        // are matched by name.
        if (item is not null && applied.Prototype == item.Prototype && target != null && receiver.Name == target.Name)
            HappenedAtLast();
    }
}
