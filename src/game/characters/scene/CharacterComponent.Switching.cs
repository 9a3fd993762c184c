namespace Zelk;

public sealed partial class CharacterComponent
{
    public bool InWaitAnimation => _waitAnimation;

    /// <summary>Others may go through its pockets without asking.</summary>
    public bool CanLoot => IsDead || HasStun;

    /// <summary>Takes what the other hand has ready. People need a moment for it.</summary>
    public void SwitchWeapon()
    {
        if (_waitAnimation)
            return;
        var (now, next) = (AnimTypeOf(Character.MainItemIndex), AnimTypeOf(1 - Character.MainItemIndex));
        if (!IsHuman || _animation == null || (now == 0 && next == 0))
        {
            OnSwitchWeapon();
            return;
        }
        WaitAnimation();
        _animation.SetInt("NextWeaponType", AnimTypeToWeaponType(next));
        _animation.SetTrigger("WeaponSwitch");
    }

    /// <summary>The hand has reached for the other weapon.</summary>
    public void OnSwitchWeapon()
    {
        Character.MainItemIndex = 1 - Character.MainItemIndex;
        InvalidateWeapon(true, null);
        if (IsPlayer && Controller is PlayerControl player)
            player.OnWeaponSwitch();
    }

    /// <summary>Puts the weapon into the pocket.</summary>
    public void RemoveWeapon()
    {
        if (Character.MainItem[Character.MainItemIndex] is not Weapon { Prototype: var proto } weapon || proto == null || proto.IsUnarmed)
            return;
        Character.Inventory.Add(weapon, false);
        Character.RemoveMainItem();
        InvalidateWeapon(false, null);
    }

    /// <summary>Empties the hand for the eye alone.</summary>
    public void HideWeapon()
    {
        _weapon = null;
        if (_skeleton != null && _skeleton.WeaponLink != null)
            _skeleton.WeaponLink.DestroyChildren();
    }

    int AnimTypeOf(int slot) => Character.GetWeaponProto(slot) is var proto && proto != null ? proto.GetWeaponAnimType() : 0;
}
