/*
 * Describes a wearable: its type, perks, looks and the conditions under which its modifiers count.
 * Uniform reads rules and rulesEx when it collects modifiers, and FindFaults reports data that
 * would lose looks in a stack or make the rules unstable. Perks, masks and extra rules are bit
 * flags, so each new value needs a bit of its own.
 */
using static Zelk.Modifier;

namespace Zelk;

public enum UniformType
{
    Cap,
    Armor,
    Backpack,
    Mask,
}

[Flags]
public enum UniformPerk
{
    None = 0,
    Shield = 1,
    Pet = 2,
    NightVision = 4,

    /// <summary>The wearer can switch it off.</summary>
    Switchable = 8,
    Flashlight = 16,
    OZK = 32,
    PumpkinHead = 64,
}

/// <summary>What is worn on head, face, body or back.</summary>
public class UniformProto : ItemProto
{
    public const string UniformFolder = "Entities/Uniform/";

    public UniformType UniformType = UniformType.Armor;

    /// <summary>What of its wearer it hides.</summary>
    public AppearanceMask HideMask;

    public int ArmorDurability;

    /// <summary>All must hold for its modifiers to count.</summary>
    public Rules[] rules = [];

    public RuleEx rulesEx;

    public UniformPerk Perks;

    public CreatureProtoRef ClothesForMale = new();

    public CreatureProtoRef ClothesForFemale = new();

    public SpriteRef EquipIcon = new();

    public AudioClipRef soundFit = new();

    [Flags]
    public enum AppearanceMask
    {
        None = 0,
        Hair = 1,
        Beard = 2,
    }

    [Flags]
    public enum RuleEx
    {
        None = 0,

        /// <summary>Told in the description, and not tested.</summary>
        OnlyWithOneHandedSlot = 1,
        OnlyInDark = 2,
        OnlyInSunny = 4,
    }

    public enum RulesCondition
    {
        Less,
        Greater,
    }

    public bool IsArmorType => UniformType is UniformType.Cap or UniformType.Armor;

    protected override string Folder => UniformFolder;

    /// <summary>
    /// Every bit asked for must be set: with Perks at 16, asking for 24 (Switchable and Flashlight)
    /// fails, while asking for None succeeds.
    /// </summary>
    public bool HasPerk(UniformPerk perk) => (Perks & perk) == perk;

    public bool HasRuleEx(RuleEx rule) => (rulesEx & rule) == rule;

    public CreatureProtoRef GetClothes(bool forMale) => forMale ? ClothesForMale : ClothesForFemale;

    public override Entity? CreateEntity() => new Uniform { Prototype = this };

    protected override IEnumerable<string> FindFaults()
    {
        // The base class starts with Collectable on, so data for a wearable has to switch it off.
        if (Collectable)
            yield return "what is worn must not be collectable: a stack forgets its looks";
        // With a rule of Perception below 5 and a modifier of +2, a 4 turns it on, the resulting 6
        // turns it off, and so on.
        foreach (var rule in rules)
            if (Modifiers.Exists(x => x.Type == rule.modifierType))
                yield return $"a rule tests {rule.modifierType}, which it changes itself, so it would switch on and off";
    }

    /// <summary>A condition on a statistic of the wearer.</summary>
    public struct Rules
    {
        public ModifyType modifierType;
        public RulesCondition condtion;
        public int value;

        /// <summary>
        /// The bound itself belongs to Greater: with value 5, a 5 passes Greater and fails Less.
        /// </summary>
        public readonly bool Holds(int statistic) => condtion == RulesCondition.Less ? statistic < value : statistic >= value;
    }
}
