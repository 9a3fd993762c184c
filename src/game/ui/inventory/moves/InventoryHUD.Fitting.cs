namespace Zelk;

// Who can hold and wear what.
public sealed partial class InventoryHUD
{
    /// <summary>Weapons need hands; everything else can be carried.</summary>
    public bool CheckWeaponFit(Item? item) => item is not Weapon || CurrentCharacter.IsHuman;

    public bool CheckUniformFit(Uniform? uniform, UniformType uniformType)
    {
        var proto = uniform?.Prototype;
        if (proto == null)
            return false;
        // There is no time to change clothes in a fight.
        if (Game.World.battle.InBattle && proto.GetClothes(CurrentCharacter.IsMale).IsValid())
        {
            Game.World.HUD.Refuse("notification.consumable.cantuse.inbattle");
            return false;
        }
        return proto.UniformType == uniformType && proto.HasPerk(UniformPerk.Pet) != CurrentCharacter.IsHuman;
    }

    /// <summary>Cells for clothes take only what belongs there.</summary>
    bool Fits(Item? item, InventorySlot.LocationType location) => item is null || location switch
    {
        InventorySlot.LocationType.RucksackItem => CheckUniformFit(item as Uniform, UniformType.Backpack),
        InventorySlot.LocationType.CapItem => CheckUniformFit(item as Uniform, UniformType.Cap),
        InventorySlot.LocationType.ArmorItem => CheckUniformFit(item as Uniform, UniformType.Armor),
        InventorySlot.LocationType.MaskItem => CheckUniformFit(item as Uniform, UniformType.Mask),
        _ => true,
    };
}
