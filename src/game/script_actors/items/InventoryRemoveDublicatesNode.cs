/*
 * Thins out a character's bag so that each prototype the filter lets through keeps one stack of at
 * most one piece. Counts are cut first, then the surplus stacks are removed.
 */
namespace Zelk;

/// <summary>Leaves one piece of each kind in somebody's bag.</summary>
public sealed class InventoryRemoveDublicatesNode : FindObjectNode
{
    FilterType filter = FilterType.All;

    public enum FilterType
    {
        All,
        MemoProto,
        UniformProto,
        WeaponProto,
    }

    public override void Start()
    {
        if (!TryGetCharacter(out var who))
            return;
        var bag = who.Character.Inventory;
        var stacks = bag.GetItems().FindAll(x => Matches(x.Prototype));
        foreach (var stack in stacks)
            stack.Count = Math.Min(stack.Count, 1);
        // The last stack of a prototype stays: of A, B, A the first A goes. The list is separate
        // from the bag, so removing doesn't shift the index.
        for (var i = 0; i < stacks.Count; i++)
            if (stacks.FindLastIndex(x => x.Prototype == stacks[i].Prototype) > i)
                bag.Remove(stacks[i]);
        bag.InvalidateWeight();
    }

    protected override void Keys(NodeKeys keys)
    {
        keys.Choice("filter", ref filter);
        base.Keys(keys);
    }

    bool Matches(ItemProto? proto) => filter switch
    {
        FilterType.All => true,
        FilterType.MemoProto => proto is MemoProto,
        FilterType.UniformProto => proto is UniformProto,
        FilterType.WeaponProto => proto is WeaponProto,
        _ => false,
    };
}
