namespace Zelk;

/// <summary>Puts something into somebody's hand, in place of what was there.</summary>
public sealed class HandSetItemNode : FindObjectNode
{
    Item? item;

    public override void Start()
    {
        if (TryGetCharacter(out var who))
            Give(who, item);
    }

    /// <summary>A piece of their own, since the script may give the same to others.</summary>
    internal static void Give(CharacterComponent who, Item? item)
    {
        who.Character.MainItem[who.Character.MainItemIndex] = item?.Clone();
        who.InvalidateWeapon(false, null);
    }

    protected override void Keys(NodeKeys keys)
    {
        keys.Thing("item", ref item);
        base.Keys(keys);
    }
}
