/*
 * Plays the evasion of a missed attack. A character that is already busy gets the Dodge trigger
 * alone, without a new direction or an answer.
 */
namespace Zelk;

public sealed partial class CharacterComponent
{
    /// <summary>Ducks away from what missed.</summary>
    public void Dodge(CharacterComponent attacker, int swapAttackDir)
    {
        if (HasStun || !Motions.CanDodge)
            return;
        if (!Motions.IsBusy)
        {
            Motions.SetAttackDirection(attacker.Position, swapAttackDir);
            Motions.Occupy();
            Words.AnswerMiss(attacker);
        }
        Motions.Trigger("Dodge");
    }
}
