/*
 * Turns the chosen type into one slot of the character and answers whether an item is in it;
 * without a character the answer is no.
 */
namespace Zelk;

/// <summary>Does somebody wear or hold anything there?</summary>
public sealed class CharacterHasEquipTypeNode : FindObjectNode
{
    EquipType equipType = EquipType.Backpack;

    public enum EquipType
    {
        Backpack,
        CapItem,
        ArmorItem,
        MaskItem,
        MainItem,
        SecondItem,
    }

    public override void Start() => Done(TryGetCharacter(out var who) && At(who.Character) is not null);

    protected override void Keys(NodeKeys keys)
    {
        keys.Choice("equipType", ref equipType);
        base.Keys(keys);
    }

    /// <summary>
    /// MainItem and SecondItem mean places 0 and 1, whichever of them MainItemIndex points to.
    /// </summary>
    Item? At(Character who) => equipType switch
    {
        EquipType.Backpack => who.Rucksack,
        EquipType.CapItem => who.Cap,
        EquipType.ArmorItem => who.Armor,
        EquipType.MaskItem => who.Mask,
        EquipType.MainItem => who.MainItem[0],
        EquipType.SecondItem => who.MainItem[1],
        _ => null,
    };
}
