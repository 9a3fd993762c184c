namespace Zelk;

/// <summary>Notices a thing being handed over on the screens of the party and of trade.</summary>
public sealed class OnTakeItemEventNode : EventNode
{
    Item? item;
    string ownerNameFilter = "";

    protected override void Listen(GameEvents events) => events.onTakeItem += OnTake;

    protected override void Ignore(GameEvents events) => events.onTakeItem -= OnTake;

    protected override void Keys(NodeKeys keys)
    {
        keys.Thing("item", ref item);
        keys.Text("ownerNameFilter", ref ownerNameFilter);
    }

    void OnTake(string ownerName, Item taken)
    {
        if (item is not null && taken.Prototype == item.Prototype && (ownerNameFilter.Length == 0 || ownerName == ownerNameFilter))
            HappenedAtLast();
    }
}
