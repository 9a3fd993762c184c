/*
 * Defines the kinds, abilities and sound tables from which a creature's body is described.
 * CreatureProto holds one SoundsData and an array of AnimSoundsData, and releases the clips in
 * them. Sound arrays start empty rather than null, so they can be walked without a check.
 */
namespace Zelk;

public partial class CreatureProto
{
    public enum CreatureType
    {
        Human,
        SmallCreature,
        BigCreature,
    }

    public enum GenderType
    {
        Male,
        Female,
    }

    public enum BloodType
    {
        Red,
        Green,
    }

    /// <summary>
    /// Each ability has a bit of its own, so that several fit in one value: KnockingDoor with
    /// DragonSkin is 9. A new one needs the next free power of two, 32.
    /// </summary>
    [Flags]
    public enum CreatureAbility
    {
        None = 0,
        KnockingDoor = 1,
        UnarmedRangedBeforeCloseCombat = 2,
        FromAnotherDimension = 4,
        DragonSkin = 8,
        RangedBeforeCloseCombat = 16,
    }

    public class AnimSoundsData
    {
        public string key = "";
        public AudioClipRef[] Sounds = [];
    }

    public class SoundsData
    {
        public AudioClipRef[] BodyHit = [];
        public AudioClipRef[] Dead = [];
        public AudioClipRef[] Fall = [];
        public AudioClipRef[] Stun = [];
        public AudioClipRef[] BurstHead = [];
        public AudioClipRef[] BurstLimb = [];
        public StepSoundsData[] Steps = [];

        public enum GroundType
        {
            Default,
            Stone,
            Concrete,
            Metal,
            Wood,
            Water,
            Asphalt,
            Dirt,
            Grass,
            Snow,
        }

        public class StepSoundsData
        {
            public GroundType Ground;
            public AudioClipRef[] Sounds = [];
        }
    }
}
