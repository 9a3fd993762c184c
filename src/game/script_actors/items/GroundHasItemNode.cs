namespace Zelk;

/// <summary>Do so many pieces of a thing lie in a marked area?</summary>
public sealed class GroundHasItemNode : FindObjectNode
{
    Item? item;

    public override void Start()
    {
        var target = GetObject();
        var zone = target == null ? null : target.Get<GroundObjectsZone>();
        if (item is null || zone == null)
        {
            Done(false);
            return;
        }
        var missing = item.Count;
        // One that has several colliders is listed for each.
        foreach (var thing in zone.Objects.Distinct())
            if (thing != null && EntityOf(thing) is Item lying && lying.Prototype == item.Prototype)
                missing -= lying.Count;
        Done(missing <= 0);
    }

    protected override void Keys(NodeKeys keys)
    {
        keys.Thing("item", ref item);
        base.Keys(keys);
    }
}
