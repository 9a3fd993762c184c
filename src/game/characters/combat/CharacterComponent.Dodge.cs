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
            Words.AnswerMiss(attacker);
        }
        SetAnimTrigger("Dodge");
    }
}
