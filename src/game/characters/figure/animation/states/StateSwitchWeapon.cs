/*
 * Has the character switch weapons when the state is left, not when it begins.
 */
namespace Zelk;

public sealed class StateSwitchWeapon : RelayState
{
    protected override void OnExit(Animator animator, int layer)
    {
        if (RelayOf(animator).Exists(out var relay))
            relay.SwitchWeapon();
    }
}
