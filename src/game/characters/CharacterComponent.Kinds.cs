/*
 * Holds the values by which a character's methods tell each other how somebody dies, sleeps,
 * strikes or reloads and what came of it, with the record of an attack's target and outcome.
 */
namespace Zelk;

public sealed partial class CharacterComponent
{
    /// <summary>What a death brings besides being dead.</summary>
    [Flags]
    public enum KillMode
    {
        /// <summary>
        /// Has no bit of its own, so HasFlag is true for it with whatever mode; compare with == to
        /// find a death that brings nothing else.
        /// </summary>
        SetAsDead = 0,
        Ragdoll = 1,
        Blood = 1 << 4,
        Log = 1 << 8,
        Sound = 1 << 12,
        ScriptEvent = 1 << 16,
    }

    public enum SleepMode
    {
        None,
        Regular,
        Force,
    }

    /// <summary>
    /// The number in a name is one more than its value: Kick_2 is 1 and Kick_6 is 5, while an unset
    /// field means Default.
    /// </summary>
    public enum KickMode
    {
        Default,
        Kick_2,
        Kick_3,
        Kick_4,
        Kick_5,
        Kick_6,
    }

    public enum PunchMode
    {
        Default,
        Punch_2,
        Punch_3,
        Punch_4,
        Punch_5,
        Punch_6,
    }

    /// <summary>
    /// One bit for each part, so that several fit in one value: LeftHand | RightLeg is 2 + 16 = 18.
    /// Zero has no name and means no part.
    /// </summary>
    [Flags]
    public enum BodyPart
    {
        Head = 1,
        LeftHand = 2,
        RightHand = 4,
        LeftLeg = 8,
        RightLeg = 16,
    }

    public enum AttackResult
    {
        Done,
        OutOfAmmo,
        OutOfRange,
        JamWeapon,
    }

    /// <summary>Which steps of the feet are heard.</summary>
    public enum AimStepMode
    {
        Auto,
        Walk,
        Run,
    }

    public enum FixJamResult
    {
        Done,
        OutOfActionPoints,
    }

    public enum ReloadResult
    {
        Done,
        OutOfActionPoints,
        OutOfAmmo,
        Already,
    }

    /// <summary>Where a shield is worn.</summary>
    public enum InvalidateShieldMode
    {
        Auto,
        InHand,
        Pickaback,
    }

    /// <summary>An ordinary death.</summary>
    public const KillMode regularKillMode = KillMode.Ragdoll | KillMode.Blood | KillMode.Log | KillMode.Sound | KillMode.ScriptEvent;

    /// <summary>How the last attack ended.</summary>
    public sealed class LastAttackResult
    {
        public ITargetable? target;
        public bool hit;
    }
}
