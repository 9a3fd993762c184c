/*
 * Defines how the final statistics are worked out and what they depend on. DefineFormulas fills
 * the slots of _values, and ResetValuesDependencies ties them to their inputs, so it must come
 * second, with _latestStats set. A formula and its Follow call have to name the same inputs, or
 * the value would not hear of a change.
 */
using static Zelk.CharacterProtoStats;
using static Zelk.CharacterStats;

namespace Zelk;

public sealed partial class CharacterFinalStats
{
    void DefineFormulas()
    {
        Func<Stat, int> final = stat => _values[(int)stat].Value;
        for (var stat = Stat.Strength; stat <= Stat.Luck; stat++)
        {
            // All closures share the one variable of a for loop; without this copy each formula
            // would ask for the stat after Luck.
            var primary = stat;
            Define(primary, () => ClampStat(BaseValue(primary) + Modification(primary)));
        }
        foreach (var formula in StatFormula.Skills)
            Define(formula.Stat, () => Limit(formula, _latestStats!.GetBaseObservable(formula.Stat).Value + formula.Growth(final)));
        foreach (var formula in StatFormula.Derived)
            Define(formula.Stat, () => Limit(formula, formula.Growth(final)));
        foreach (var stat in StatFormula.Protections)
            Define(stat, () => Modification(stat));
        Define(Stat.Level, () => BaseValue(Stat.Level) + Modification(Stat.Level));
        Define(Stat.NotUsed, () => 0);
    }

    void Define(Stat stat, Func<int> formula) => _values[(int)stat] = new DependentObservableValue(formula);

    int BaseValue(Stat stat) => _latestStats!.GetValueObservable(stat).Value;

    int Modification(Stat stat) => ModificationOf(stat).Value;

    /// <summary>
    /// The modification is added before the clamping: with bounds of 0 and 100, a value of 95 and a
    /// modification of 10 give 100, not 105.
    /// </summary>
    int Limit(StatFormula formula, int value) => Math.Clamp(value + Modification(formula.Stat), formula.Least, formula.Most);

    DependentObservableValue ModificationOf(Stat stat) => _finalModifications[(int)StatToModifyTypeBinding[stat]];

    void ResetValuesDependencies()
    {
        var stats = _latestStats!;
        for (var i = 0; i < _finalModifications.Length; i++)
        {
            // The slot number is the ModifyType itself, so _finalModifications and _modifiers must
            // both follow the order of that enum.
            var type = (Modifier.ModifyType)i;
            _finalModifications[i].ResetDependencies(stats.GetModificationObservable(type), stats.GetPerkModificationObservable(type), _modifiers[i]);
        }
        for (var stat = Stat.Strength; stat <= Stat.Luck; stat++)
            Follow(stat, stats.GetValueObservable(stat));
        foreach (var formula in StatFormula.Skills)
            Follow(formula.Stat, [stats.GetBaseObservable(formula.Stat), .. Finals(formula)]);
        foreach (var formula in StatFormula.Derived)
            Follow(formula.Stat, [.. Finals(formula)]);
        // Follow adds the modification by itself, and a protection has no other input.
        foreach (var stat in StatFormula.Protections)
            Follow(stat);
        Follow(Stat.Level, stats.GetValueObservable(Stat.Level));
    }

    void Follow(Stat stat, params IObservableValue<int>[] inputs) => _values[(int)stat].ResetDependencies([.. inputs, ModificationOf(stat)]);

    IEnumerable<IObservableValue<int>> Finals(StatFormula formula) => formula.From.Select(x => _values[(int)x]);
}
