/*
 * Hands the weapon moments of the clips on to the character: showing, hiding and switching,
 * reloading, and the stages of an attack. Each call does nothing while no character is known.
 */
namespace Zelk;

public sealed partial class CharacterAnimEvent
{
    public void InvalidateShield(CharacterComponent.InvalidateShieldMode mode)
    {
        if (_characterComponent != null)
            _characterComponent.InvalidateShield(mode);
    }

    public void SwitchWeapon()
    {
        if (_characterComponent != null)
            _characterComponent.OnSwitchWeapon();
    }

    public void ShowWeapon()
    {
        if (_characterComponent != null)
            _characterComponent.InvalidateWeapon(true, null);
    }

    public void HideWeapon()
    {
        if (_characterComponent != null)
            _characterComponent.HideWeapon();
    }

    public void Reload()
    {
        // The character answers with the reload sounds of its weapon; no ammunition is moved by
        // that handler.
        if (_characterComponent != null)
            _characterComponent.OnAnimReload();
    }

    public void PreAttack()
    {
        if (_characterComponent != null)
            _characterComponent.OnAnimPreAttack();
    }

    public void Attack()
    {
        // Action points were already taken when CharacterComponent.Attack began the attack, so
        // this moment costs nothing more.
        if (_characterComponent != null)
            _characterComponent.OnAnimAttack();
    }

    public void Shot()
    {
        if (_characterComponent != null)
            _characterComponent.OnAnimShot();
    }

    public void AttackDir(int direction)
    {
        if (_characterComponent != null)
            _characterComponent.OnAnimChangeAttackDir(direction);
    }
}
