/*
 * Compares the type in the prototype of the weapon at MainItemIndex. An empty hand, or an item
 * that is no weapon, gives no.
 */
namespace Zelk;

/// <summary>Does the player hold a weapon of this type?</summary>
public sealed class HandWeaponTypeNode : StateNode
{
    WeaponType weaponType = WeaponType.Unarmed;

    public override void Start() =>
        Done(TryGetPlayer(out var player)
            && player.Character.MainItem[player.Character.MainItemIndex] is Weapon { Prototype: var proto } && proto != null && proto.weaponType == weaponType);

    protected override void Keys(NodeKeys keys) => keys.Choice("weaponType", ref weaponType);
}
