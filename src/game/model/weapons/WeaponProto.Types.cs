/*
 * Holds the data types that describe a weapon's uses, demands and effects, which the rules of
 * WeaponProto read.
 */
using static Zelk.Modifier;

namespace Zelk;

public partial class WeaponProto
{
    public enum DamageTypeParam
    {
        Normal,
        Explosion,
        Laser,
        Fire,
        Electrical,
        Gauge,
    }

    /// <summary>What an attack looks like.</summary>
    public enum ModeType
    {
        Shot,
        Kick,
        Punch,
        Stab,
        Swing,
        Chop,
        Throw,
        Slash,
        Shot_2,
        Burst,
        Burst_2,
        Aimed,
        Kick_2,
        Kick_3,
        Kick_4,
        Kick_5,
        Ninja,
        Punch_2,
        Punch_3,
        Punch_4,
        Punch_5,
        Kick_6,
        Punch_6,
    }

    public enum WeaponEffectType
    {
        Poison,
    }

    /// <summary>One way of using a weapon; without action points it is not offered.</summary>
    public struct Mode
    {
        public int AP;

        /// <summary>In cells.</summary>
        public int Range;

        public int Shots;

        public int Dispersion;

        public ModeType ModeType;

        public AudioClipRef[] Sounds = [];

        /// <summary>
        /// A struct with a field initializer has to declare a constructor. It runs for new Mode(),
        /// while default(Mode) skips it and leaves Sounds null.
        /// </summary>
        public Mode()
        {
        }

        public readonly bool IsSwingOrChopOrSlash => ModeType is ModeType.Swing or ModeType.Chop or ModeType.Slash;

        /// <summary>
        /// The perk doubles only throws: a Range of 5 becomes 10, but stays 5 for a shot.
        /// </summary>
        public readonly int GetRange(bool throwPerk) => throwPerk && ModeType == ModeType.Throw ? Range * 2 : Range;
    }

    public struct Requirement
    {
        public ModifyType _type;
        public int _value;
    }

    public struct WeaponEffect
    {
        public WeaponEffectType type;
        /// <summary>
        /// May be null, so a null from GetEffect can mean a missing entry or an entry without an
        /// effect.
        /// </summary>
        public EffectProto? effect;
    }
}
