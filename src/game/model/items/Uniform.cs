/*
 * Decides what a worn piece adds to its wearer's modifiers. CollectModifiersByRule first asks
 * Suits about statistics, daylight and weather, then adds the sight effects, and last the
 * prototype's modifiers, from which Fits may drop the bad ones. The on/off state is a key on the
 * item, and of these steps only the sight effects look at it.
 */
using JSon;
using static Zelk.CharacterStats;
using static Zelk.Modifier;

namespace Zelk;

public class Uniform : SkinItem
{
    /// <summary>The tag of one that its wearer has switched off.</summary>
    public const string UniformDisabledKey = "__UNIFORM_DISABLE";

    public new UniformProto? Prototype
    {
        get => mProto as UniformProto;
        set => mProto = value;
    }

    public bool Enabled
    {
        get => !HasKey(UniformDisabledKey);
        set
        {
            if (value)
                RemoveKey(UniformDisabledKey);
            else
                AddKey(UniformDisabledKey);
        }
    }

    /// <summary>Adds what it gives and costs its wearer, if the wearer and the hour suit it.</summary>
    public void CollectModifiersByRule(Modifiers m, Character character)
    {
        var proto = Prototype;
        if (proto == null || !Suits(proto, character))
            return;
        // Added before Fits is asked, so the skills named there do not lift the sight penalties.
        CollectSight(m, proto, character);
        if (!Fits(proto, character))
        {
            CollectModifiers(m);
            return;
        }
        // Of +2 and -1 only +2 is kept; zero is dropped too.
        foreach (var modifier in proto.Modifiers)
            if (modifier.Value >= 1)
                m.Add(modifier);
    }

    protected override void DeserializeProto(JNode node) => DeserializeProto<UniformProto>(node, UniformProto.UniformFolder);

    static bool Suits(UniformProto proto, Character character)
    {
        foreach (var rule in proto.rules)
            if (!rule.Holds(character.Stats.GetFinalValue(rule.modifierType)))
                return false;
        // Without a world there is no weather to ask, so the statistic rules alone decide.
        if (proto.rulesEx == UniformProto.RuleEx.None || Game.World == null)
            return true;
        var weather = Game.World.Weather;
        // Indoors counts as dark at any hour; only daylight outdoors rules it out.
        if (proto.HasRuleEx(UniformProto.RuleEx.OnlyInDark) && weather.IsDay && weather.IsOutdoor)
            return false;
        // Needs no rain, day and outdoors all at once, so a roof already fails it.
        return !proto.HasRuleEx(UniformProto.RuleEx.OnlyInSunny) || (!weather.HasRain && weather.IsDay && weather.IsOutdoor);
    }

    void CollectSight(Modifiers m, UniformProto proto, Character character)
    {
        if (Game.World == null)
            return;
        var weather = Game.World.Weather;
        if (character.IsPlayer && proto.HasPerk(UniformPerk.NightVision) && Enabled)
        {
            // Enabled and IsPnvOn are separate: while enabled, IsPnvOn false costs 1 head
            // resistance, and IsPnvOn true costs 2 perception, but only in outdoor daylight.
            if (!character.IsPnvOn)
                m.Add(ModifyType.DamageResistanceHead, -1);
            else if (weather.IsDay && weather.IsOutdoor)
                m.Add(ModifyType.Perception, -2);
        }
        if (proto.HasPerk(UniformPerk.Flashlight) && Enabled && !weather.IsOutdoor)
            m.Add(ModifyType.Perception, 1);
    }

    /// <summary>Who knows how to wear it feels only its good sides.</summary>
    static bool Fits(UniformProto proto, Character character) =>
        (proto.IsArmorType && character.HasPerk(Perk.SP_Praetorian))
        || (proto.UniformType != UniformType.Backpack && character.HasPerk(Perk.SP_DOG_ArmorFit))
        || (proto.HasPerk(UniformPerk.Shield) && character.HasPerk(Perk.SP_MeleeShieldBless));
}

/// <summary>A mask in records of its own kind.</summary>
public class Gasmask : Uniform;
