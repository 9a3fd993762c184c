namespace Zelk;

/// <summary>Goes on once the player has taken a thing of one kind.</summary>
public sealed class PlayerTakeItemEventNode : EventNode
{
    Item? item;

    protected override void Listen(GameEvents events) => events.onPlayerTakeItem += OnTake;

    protected override void Ignore(GameEvents events) => events.onPlayerTakeItem -= OnTake;

    protected override void Keys(NodeKeys keys) => keys.Thing("item", ref item);

    void OnTake(Item taken)
    {
        if (item is not null && taken.Prototype == item.Prototype)
            HappenedAtLast();
    }
}
