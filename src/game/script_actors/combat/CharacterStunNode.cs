/*
 * Sets how much stun a character has left, or resets it, and then fires the animation trigger that
 * two of the four modes have.
 */
namespace Zelk;

/// <summary>Knocks somebody out until a script wakes them, or wakes them.</summary>
public sealed class CharacterStunNode : FindObjectNode
{
    const int Endless = 99999;

    StunMode stunMode;

    public enum StunMode
    {
        ResetStunLeft,
        ApplyUnlimStun,
        MoveToUnlimStun,
        Wakeup,
    }

    public override void Start()
    {
        if (!TryGetCharacter(out var who))
            return;
        // ApplyUnlimStun only sets the number and ResetStunLeft only resets it; MoveToUnlimStun
        // and Wakeup do the same and also play an animation.
        if (stunMode is StunMode.ApplyUnlimStun or StunMode.MoveToUnlimStun)
            who.Character.StunLeft = Endless;
        else
            who.ResetStun(true);
        if (stunMode == StunMode.MoveToUnlimStun)
            who.SetAnimTrigger("Stun");
        else if (stunMode == StunMode.Wakeup)
            who.SetAnimTrigger("Wakeup");
    }

    protected override void Keys(NodeKeys keys)
    {
        base.Keys(keys);
        keys.Choice("stunMode", ref stunMode, required: true);
    }
}
