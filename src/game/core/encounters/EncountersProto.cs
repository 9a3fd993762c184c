/*
 * Holds the encounters and the camp levels of a world map as plain data. Encounter filters the
 * entries by their conditions, draws one by its chance and builds the answers from its chances. An
 * empty text or list often just leaves something out, but _levels must name at least one level, or
 * the entry is logged as an error and passed over.
 */
using static Zelk.Modifier;

namespace Zelk;

/// <summary>What may happen on the way across a world map.</summary>
public sealed class EncountersProto : DataAsset
{
    public EncounterData[] encounters = [];
    public CampingData camping = new();

    public enum Period
    {
        Always,
        OnlyDay,
        OnlyNight,
    }

    public enum WeatherCondition
    {
        None,
        /// <summary>
        /// Asks only that it does not rain; fog is allowed.
        /// </summary>
        OnlySun,
        OnlyRain,
        OnlyFog,
        OnlyRainOrFog,
    }

    public enum ExternalRequirement
    {
        ItemExits,
        HasPerk,
        HasPublicEvent,
    }

    public sealed class CampingData
    {
        public string[] _levels = [];
    }

    public sealed class EncounterData
    {
        public int _chance = 100;
        public string _type = "";
        public Period _period;
        /// <summary>
        /// Name of a notebook note; empty means no such condition. The note must exist when
        /// _triggerInvert is false and must be absent when it is true.
        /// </summary>
        public string _trigger = "";
        public bool _triggerInvert;
        public bool _triggerReset;
        public bool _canSkip;
        public bool _canAttack;
        /// <summary>
        /// Remembered by _type, so entries that share a _type are used up together.
        /// </summary>
        public bool _once;
        /// <summary>Read when the party gets there: all of them together take 80 MB.</summary>
        public RefResource<Sprite> _icon = new();
        public string _desc = "";
        /// <summary>
        /// Empty gives no button for simply going in. Then _canSkip or a chance whose condition
        /// holds is needed, or the encounter is not offered.
        /// </summary>
        public string _enter = "";
        public bool _showIntro;
        public string[] _levels = [];
        public EncounterChance[] chances = [];
        public EncounterRequirement[] _requirements = [];
        public EncounterExternalRequirement[] _requirementsEx = [];
        public WeatherCondition _weatherCondition;
    }

    public sealed class EncounterChance
    {
        public CharacterStats.Skill _skill = CharacterStats.Skill.Outdoorsman;
        public int _skillModify;
        public string _description = "";
        public string _success = "";
        public string _successButton = "";
        public string _fail = "";
        public string _failButton = "";
        public bool _invert;
        public bool _canAttack;
        public EncounterCondition _condition = new();
        public string _overrideEncounterType = "";
    }

    public sealed class EncounterCondition
    {
        public Condition _type;
        public int _value;

        public enum Condition
        {
            None,
            Money,
        }
    }

    public sealed class EncounterRequirement
    {
        public ModifyType _type = ModifyType.Outdoorsman;
        public int _value;
    }

    public sealed class EncounterExternalRequirement
    {
        /// <summary>
        /// Decides how value is read: as an item's name, or as the enum name of a perk or public
        /// event.
        /// </summary>
        public ExternalRequirement _type;
        public string value = "";
    }
}

public sealed class EncountersProtoRef : RefResource<EncountersProto>;
