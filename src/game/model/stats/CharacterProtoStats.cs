using static Zelk.CharacterStats;
using static Zelk.Modifier;

namespace Zelk;

/// <summary>
/// What a character is made of before equipment, conditions and effects: points, level, experience and perks.
/// The plain fields are the form that prototypes store; play reads and changes the observable ones.
/// </summary>
public sealed partial class CharacterProtoStats
{
    const int StatCount = (int)Stat.Level + 1;

    readonly Points[] _baseValues = NewPoints(StatCount);
    readonly IDependentObservableValue?[] _values = new IDependentObservableValue?[StatCount];
    readonly Points[] _perkModifications = NewPoints(Modifiers.ModifierTypesCount);
    readonly Points[] _modifications = NewPoints(Modifiers.ModifierTypesCount);

    public readonly PerksContainer PerksObservable = new();
    public readonly Points ExperiencePointsObservable = new();
    public readonly Points FreeSkillPointsObservable = new();
    public readonly Points FreeStatPointsObservable = new();
    public readonly Points FreeSpecPointsObservable = new();
    public readonly Points SpecLevelObservable = new(1);

    public CharacterProtoStats()
    {
        for (var stat = Stat.Strength; stat <= Stat.Luck; stat++)
            _baseValues[(int)stat].Set(5);
        DefineFormulas();
        PerksObservable.OnItemAdded += OnPerkAdded;
        PerksObservable.OnItemRemoved += OnPerkRemoved;
    }

    /// <summary>The points of a statistic: for a skill those spent on it, for a primary its value.</summary>
    public Points GetBaseObservable(Stat stat) => _baseValues[(int)stat];

    /// <summary>What follows from the points by the statistic's formula.</summary>
    public IDependentObservableValue GetValueObservable(Stat stat) =>
        _values[(int)stat] ?? throw new ArgumentOutOfRangeException(nameof(stat), stat, "This statistic has no value.");

    /// <summary>What a statistic is raised with.</summary>
    public Points GetFreePoints(Stat stat) => stat <= Stat.Luck ? FreeStatPointsObservable : FreeSkillPointsObservable;

    public int GetPrimaryValue(Primary primary) => GetBaseObservable(PrimaryToStatBinding[primary]).Value;

    public void SetPrimaryValue(Primary primary, int value) => GetBaseObservable(PrimaryToStatBinding[primary]).Set(value);

    public int GetSkillBonus(Skill skill) => GetBaseObservable(SkillToStatValueBinding[skill]).Value;

    public void SetSkillBonus(Skill skill, int value)
    {
        if (SkillToStatValueBinding.TryGetValue(skill, out var stat))
            GetBaseObservable(stat).Set(value);
    }

    public void AddSkilBonus(Skill skill, int value) => GetBaseObservable(SkillToStatValueBinding[skill]).Inc(value);

    public int GetSkill(Skill skill) => GetValueObservable(SkillToStatValueBinding[skill]).Value;

    /// <summary>The prototype's own lasting changes of a quantity.</summary>
    public IObservableIntegralValue<int> GetModificationObservable(ModifyType type) => _modifications[(int)type];

    /// <summary>What the perks change a quantity by.</summary>
    public IObservableIntegralValue<int> GetPerkModificationObservable(ModifyType type) => _perkModifications[(int)type];

    static Points[] NewPoints(int count)
    {
        var points = new Points[count];
        for (var i = 0; i < count; i++)
            points[i] = new Points();
        return points;
    }

    /// <summary>A count that is spent and earned.</summary>
    public sealed class Points(int value = 0) : ObservableIntProperty(value)
    {
        public void Inc(int diff) => Set(Value + diff);
    }

    public sealed class PerksContainer : ObservableSet<Perk>;
}
