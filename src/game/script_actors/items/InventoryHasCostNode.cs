namespace Zelk;

/// <summary>Does somebody carry things of so much worth? About nobody there is no answer, and all next steps follow.</summary>
public sealed class InventoryHasCostNode : FindObjectNode
{
    int cost;

    public override void Start()
    {
        if (TryGetCharacter(out var who))
            Done(who.Character.GetItemsCost() >= cost);
    }

    protected override void Keys(NodeKeys keys)
    {
        keys.Number("cost", ref cost);
        base.Keys(keys);
    }
}
