using static Zelk.CharacterProtoStats;
using static Zelk.CharacterStats;
using static Zelk.Modifier;

namespace Zelk;

/// <summary>
/// The statistics that rules and screens read: base statistics with perks, equipment, conditions and effects.
/// Each value follows its inputs by itself and can be watched.
/// </summary>
public sealed partial class CharacterFinalStats
{
    readonly ICharacterProtoStatsProvider _baseProvider;
    readonly Points[] _modifiers = new Points[Modifiers.ModifierTypesCount];
    readonly DependentObservableValue[] _values = new DependentObservableValue[(int)Stat.Level + 1];
    readonly DependentObservableValue[] _finalModifications = new DependentObservableValue[Modifiers.ModifierTypesCount];
    CharacterProtoStats? _latestStats;

    public CharacterFinalStats(ICharacterProtoStatsProvider baseProvider)
    {
        _baseProvider = baseProvider;
        for (var i = 0; i < _modifiers.Length; i++)
        {
            var type = (ModifyType)i;
            var collected = _modifiers[i] = new Points();
            _finalModifications[i] = new DependentObservableValue(() =>
                _latestStats!.GetModificationObservable(type).Value + _latestStats.GetPerkModificationObservable(type).Value + collected.Value);
        }
        DefineFormulas();
    }

    /// <summary>The final value of a statistic, to read or to watch.</summary>
    public IObservableIntegralValue<int> GetValue(Stat stat)
    {
        CheckProto();
        return _values[(int)stat];
    }

    /// <summary>Follows the character when it works on other base statistics than before. Every getter comes here.</summary>
    public void CheckProto()
    {
        if (_baseProvider.GetProtoStats() is not { } stats || ReferenceEquals(stats, _latestStats))
            return;
        _latestStats = stats;
        ResetValuesDependencies();
    }

    /// <summary>Takes over what was collected; sums that stayed the same tell nobody.</summary>
    public void ApplyModifiers(Modifiers modifiers)
    {
        for (var i = 0; i < _modifiers.Length; i++)
            _modifiers[i].Set(modifiers[i]);
    }

    public int GetFinalValue(ModifyType t) =>
        ModifyTypeToStatBinding.TryGetValue(t, out var stat) ? GetValue(stat).Value : _finalModifications[(int)t].Value;

    public int GetPrimaryValue(Primary t) => GetValue(PrimaryToStatBinding[t]).Value;

    public int GetSkill(Skill t) => GetValue(SkillToStatValueBinding[t]).Value;

    public static int ClampStat(int value) => Math.Clamp(value, StatFormula.LeastPrimary, StatFormula.MostPrimary);

    public static int ClampSkill(int value) => Math.Clamp(value, StatFormula.LeastSkill, StatFormula.MostSkill);
}
