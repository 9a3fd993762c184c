/*
 * Puts a clone of the scripted item into the chosen slot, then has the character refresh that
 * slot. The hand goes through HandSetItemNode.Give, which fills the place that MainItemIndex
 * points to.
 */
namespace Zelk;

/// <summary>Puts something into somebody's hand or on their body. What can't be worn there leaves the place empty.</summary>
public sealed class CharacterSetItemNode : FindObjectNode
{
    Item? item;
    ModeType modeType = ModeType.Hand;

    public enum ModeType
    {
        Hand,
        Cap,
        Armor,
        Mask,
    }

    public override void Start()
    {
        if (!TryGetCharacter(out var who))
            return;
        switch (modeType)
        {
            case ModeType.Hand:
                HandSetItemNode.Give(who, item);
                break;
            case ModeType.Cap:
                // The cast gives null for anything but a Uniform, and so does a missing item;
                // whatever was worn before is replaced either way.
                who.Character.Cap = item?.Clone() as Uniform;
                who.InvalidateCap();
                break;
            case ModeType.Armor:
                who.Character.Armor = item?.Clone() as Uniform;
                who.InvalidateArmor();
                break;
            case ModeType.Mask:
                who.Character.Mask = item?.Clone() as Uniform;
                who.InvalidateMask();
                break;
        }
    }

    protected override void Keys(NodeKeys keys)
    {
        keys.Thing("item", ref item);
        keys.Choice("modeType", ref modeType);
        base.Keys(keys);
    }
}
