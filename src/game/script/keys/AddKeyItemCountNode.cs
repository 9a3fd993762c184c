/*
 * Start stores the count with the owner, not with the target it searched; no item, a target that
 * is no Character or nothing found all store 0.
 */
namespace Zelk;

/// <summary>The owner remembers how many of a thing somebody carries.</summary>
public sealed class AddKeyItemCountNode : FindObjectNode
{
    string key = "";
    Item? item;

    public override void Start()
    {
        var carried = item is not null && EntityOf(GetObject()) is Character character ? character.Inventory.FindSame(item) : null;
        Owner?.AddKeyValue(key, Plain(carried?.Count ?? 0));
    }

    protected override void Keys(NodeKeys keys)
    {
        base.Keys(keys);
        keys.Text("key", ref key);
        keys.Thing("item", ref item);
    }
}
