using static Zelk.CharacterStats;

namespace Zelk;

/// <summary>The points that were spent on characters since somebody last said that it should stay so.</summary>
public sealed class PdaUpgradeChanges : Component
{
    readonly Dictionary<CharacterComponent, CharacterStatsModification> _changes = [];

    public int GetValue(CharacterComponent cc, Stat stat) =>
        _changes.TryGetValue(cc, out var known) ? known.GetValueOrDefault(stat) : 0;

    /// <summary>Takes effect at once, and is remembered.</summary>
    public void ModifyValue(CharacterComponent cc, Stat mod, int value)
    {
        if (!_changes.TryGetValue(cc, out var known))
            _changes[cc] = known = [];
        known[mod] = known.GetValueOrDefault(mod) + value;
        cc.Character.GetProtoStats()!.GetBaseObservable(mod).Inc(value);
    }

    /// <summary>Nothing can be taken back any more.</summary>
    public void Apply() => _changes.Clear();

    /// <summary>Takes everything back; the points are free again.</summary>
    public void Discard()
    {
        foreach (var (character, changes) in _changes)
        {
            if (character == null || character.Character.GetProtoStats() is not { } stats)
                continue;
            foreach (var (stat, value) in changes)
            {
                stats.GetBaseObservable(stat).Inc(-value);
                stats.GetFreePoints(stat).Inc(value);
            }
        }
        _changes.Clear();
    }

    public bool Any(CharacterComponent cc) => _changes.TryGetValue(cc, out var known) && known.Count > 0;

    public bool AnyPrimary(CharacterComponent cc) => _changes.TryGetValue(cc, out var known) && known.Keys.Any(IsPrimary);

    public bool AnySkill(CharacterComponent cc) => _changes.TryGetValue(cc, out var known) && known.Keys.Any(x => !IsPrimary(x));

    static bool IsPrimary(Stat stat) => stat <= Stat.Luck;

    /// <summary>By how many points each statistic was raised. One that came back to 0 stays listed.</summary>
    public sealed class CharacterStatsModification : Dictionary<Stat, int>;
}
