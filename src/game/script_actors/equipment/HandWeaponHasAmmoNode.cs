/*
 * True when the item at MainItemIndex is a weapon with ammo and the mode is neither Jam nor
 * Reload.
 */
namespace Zelk;

/// <summary>Could the player fire at once?</summary>
public sealed class HandWeaponHasAmmoNode : StateNode
{
    public override void Start() =>
        Done(TryGetPlayer(out var player)
            && player.Character.MainItem[player.Character.MainItemIndex] is Weapon { Ammo.Count: not 0 }
            && player.Character.shotMode is not (ShotMode.Jam or ShotMode.Reload));
}
