/*
 * Gives statistics their self-updating values in _values, each recomputed from base points when
 * one of its listed inputs changes.
 */
using static Zelk.CharacterStats;

namespace Zelk;

public sealed partial class CharacterProtoStats
{
    void DefineFormulas()
    {
        Func<Stat, int> points = stat => _baseValues[(int)stat].Value;
        for (var stat = Stat.Strength; stat <= Stat.Luck; stat++)
            DefinePlain(stat);
        // A skill also follows its own points, so its own statistic heads the inputs. An input
        // that the growth reads but the list lacks would leave the value stale.
        foreach (var formula in StatFormula.Skills)
            Define(formula.Stat, () => points(formula.Stat) + formula.Growth(points), [formula.Stat, .. formula.From]);
        foreach (var formula in StatFormula.Derived)
            Define(formula.Stat, () => Math.Min(formula.Growth(points), formula.Most), formula.From);
        foreach (var stat in StatFormula.Protections)
            DefinePlain(stat);
        DefinePlain(Stat.Level);
    }

    void DefinePlain(Stat stat) => Define(stat, () => _baseValues[(int)stat].Value, [stat]);

    void Define(Stat stat, Func<int> formula, Stat[] from) =>
        _values[(int)stat] = new DependentObservableValue(formula, Array.ConvertAll(from, GetBaseObservable));
}
