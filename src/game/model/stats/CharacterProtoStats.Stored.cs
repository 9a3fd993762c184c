/*
 * Carries a prototype's state between the plain fields and the observable values.
 * OnAfterDeserialize pushes the fields out, and OnBeforeSerialize gathers the observable values
 * back over them. A field changed in between has no effect until the first runs, and is lost if
 * the second runs before it. What is added to one direction needs its counterpart in the other.
 * Sums from perks are not stored, since adding the perks books them.
 */
using static Zelk.CharacterStats;
using static Zelk.Modifier;

namespace Zelk;

public sealed partial class CharacterProtoStats
{
    public int ExperiencePoints;
    public int FreeSkillPoints;
    public int FreeStatPoints;
    public int FreeSpecPoints;
    public int SpecLevel = 1;
    public int Level = 1;
    public int Strength = 5;
    public int Perception = 8;
    public int Endurance = 5;
    public int Charisma = 5;
    public int Intelligence = 5;
    public int Agility = 5;
    public int Luck = 5;
    public SkillsBonus skillsBonus = new();
    public List<Modifier> _modifiers = [];
    public List<Perk> Perks = [];

    /// <summary>A prototype calls this after its fields were read or copied.</summary>
    public void OnAfterDeserialize()
    {
        // First, since some perks take a share of what follows from the primaries.
        SetPrimaries();
        ExperiencePointsObservable.Set(ExperiencePoints);
        FreeSkillPointsObservable.Set(FreeSkillPoints);
        FreeSpecPointsObservable.Set(FreeSpecPoints);
        FreeStatPointsObservable.Set(FreeStatPoints);
        SpecLevelObservable.Set(SpecLevel);
        GetBaseObservable(Stat.Level).Set(Level);
        PerksObservable.Clear();
        foreach (var perk in Perks)
            PerksObservable.Add(perk);
        // Inc below adds to what is there, so without this reset a second call would double the
        // modifications.
        foreach (var modification in _modifications)
            modification.Set(0);
        // Several modifiers of one type add up: 3 and 4 give 7, and OnBeforeSerialize later writes
        // a single modifier of 7.
        foreach (var modifier in _modifiers)
            if (modifier.Value != 0)
                _modifications[(int)modifier.Type].Inc(modifier.Value);
        // The stored numbers are matched by position, so the order of SkillsBonus.Stats decides
        // which skill gets which. OnBeforeSerialize walks the same list.
        for (var i = 0; i < SkillsBonus.Stats.Length; i++)
            GetBaseObservable(SkillsBonus.Stats[i]).Set(skillsBonus[i]);
    }

    /// <summary>A prototype calls this before its fields are stored or copied.</summary>
    public void OnBeforeSerialize()
    {
        ExperiencePoints = ExperiencePointsObservable.Value;
        FreeSkillPoints = FreeSkillPointsObservable.Value;
        FreeSpecPoints = FreeSpecPointsObservable.Value;
        FreeStatPoints = FreeStatPointsObservable.Value;
        SpecLevel = SpecLevelObservable.Value;
        Level = GetBaseObservable(Stat.Level).Value;
        // Perks and _modifiers each get a new list, so whoever still holds an old one sees no
        // change in it.
        Perks = [.. PerksObservable];
        _modifiers = [];
        // The index is the ModifyType itself. Sums of 0 are skipped, so amounts of 5 and -5 leave
        // no entry.
        for (var i = 0; i < _modifications.Length; i++)
            if (_modifications[i].Value != 0)
                _modifiers.Add(new Modifier((ModifyType)i, _modifications[i].Value));
        Strength = GetPrimaryValue(Primary.Strength);
        Perception = GetPrimaryValue(Primary.Perception);
        Endurance = GetPrimaryValue(Primary.Endurance);
        Charisma = GetPrimaryValue(Primary.Charisma);
        Intelligence = GetPrimaryValue(Primary.Intelligence);
        Agility = GetPrimaryValue(Primary.Agility);
        Luck = GetPrimaryValue(Primary.Luck);
        for (var i = 0; i < SkillsBonus.Stats.Length; i++)
            skillsBonus[i] = GetBaseObservable(SkillsBonus.Stats[i]).Value;
    }

    void SetPrimaries()
    {
        // Each call recomputes the values that follow from that primary, so formulas with several
        // inputs pass through intermediate results until the last one is set.
        SetPrimaryValue(Primary.Strength, Strength);
        SetPrimaryValue(Primary.Perception, Perception);
        SetPrimaryValue(Primary.Endurance, Endurance);
        SetPrimaryValue(Primary.Charisma, Charisma);
        SetPrimaryValue(Primary.Intelligence, Intelligence);
        SetPrimaryValue(Primary.Agility, Agility);
        SetPrimaryValue(Primary.Luck, Luck);
    }
}
