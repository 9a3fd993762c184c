/*
 * Ties an Item entity to its object in the level; using it gives the character a TakeAction
 * instead of moving it directly.
 */
namespace Zelk;

/// <summary>An item lying in a level.</summary>
public partial class ItemComponent : EntityComponent
{
    public Item? item => Entity as Item;

    public override void Use(CharacterComponent character) => character.SetAction(new TakeAction(this));
}

public class ConsumableComponent : ItemComponent
{
    public Consumable? interactive => Entity as Consumable;
}

public class WeaponComponent : ItemComponent;
