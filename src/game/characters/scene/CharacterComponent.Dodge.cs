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
        var mute = Character.CharProto is var proto && proto != null && proto.HasSpecialty(CharacterProto.SpecialtyMask.Mute);
        if (!IsAi || IsDead || HasStun || mute || !IsHuman || !attacker.IsHuman || Rand.Range(0, 100) > 10)
            return;
        Remark($"whoop.{Sex(attacker)}_miss_{Sex(this)}.{Rand.Range(0, 5)}");

        static string Sex(CharacterComponent who) => who.IsMale ? "male" : "female";
    }
}
