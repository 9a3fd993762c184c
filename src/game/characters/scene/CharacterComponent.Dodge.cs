/*
 * Lets a character duck after a miss, unless it is stunned or _hasAnimParamDodge is false. It
 * turns, begins to wait and perhaps shouts only when no animation is awaited yet; the trigger is
 * set in both cases.
 */
namespace Zelk;

public sealed partial class CharacterComponent
{
    /// <summary>Ducks away from what missed.</summary>
    public void Dodge(CharacterComponent attacker, int swapAttackDir)
    {
        if (HasStun || !_hasAnimParamDodge)
            return;
        if (!_waitAnimation)
        {
            SetAttackDirection(attacker.Position, swapAttackDir);
            WaitAnimation();
            ShowDodgeWhoop(attacker);
        }
        SetAnimTrigger("Dodge");
    }

    /// <summary>Some can't keep it to themselves.</summary>
    public void ShowDodgeWhoop(CharacterComponent attacker)
    {
        if (CanShoutAt(attacker) && !IsMute && Rand.Range(0, 100) <= HitShout)
            Shout($"{GenderOf(attacker)}_miss_{GenderOf(this)}", Shouts, PlayerHUD.DefaultWhoopColor);
    }
}
