/*
 * When the state is left, not when it begins, has the character show its weapon.
 */
namespace Zelk;

public sealed class StateShowWeapon : RelayState
{
    protected override void OnExit(Animator animator, int layer)
    {
        if (RelayOf(animator) is var relay && relay != null)
            relay.ShowWeapon();
    }
}
