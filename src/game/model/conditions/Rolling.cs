/*
 * Keeps a training score that Bulk raises and that falls by one for each day of world time. While
 * the score is at least ActiveThreshold, CollectModifiers gives one point of Strength, however
 * high it climbs. OnUpdate does the daily loss and starts the clock itself, so Reset only has to
 * mark it inactive.
 */
using JSon;
using static Zelk.Modifier;

namespace Zelk;

/// <summary>Training: it makes strong as long as it is kept up.</summary>
public sealed class Rolling : Condition
{
    public const int ActiveThreshold = 40;

    int _rolling;
    long _processTime = InactiveTime;

    public int Value
    {
        get => _rolling;
        set => _rolling = value;
    }

    public override ConditionLevel Level => _rolling >= ActiveThreshold ? ConditionLevel.Warning : ConditionLevel.Normal;

    /// <summary>Trains.</summary>
    public void Bulk(int value) => _rolling += value;

    public override void OnUpdate(Character owner, long delta)
    {
        // The first update only sets the clock, so nothing is lost until a full day later.
        if (_processTime == InactiveTime)
            _processTime = Now + WorldTime.DayInMs;
        if (Now < _processTime)
            return;
        // The one added is the day that has just come due, and GetSteps brings in further days if
        // time has jumped. With days at 3, a score of 41 drops to 38 and the bonus ends.
        var days = Game.World.worldTime.GetSteps(_processTime, WorldTime.DayInMs) + 1;
        _rolling = Math.Max(_rolling - days, 0);
        // Counts on from the old due time and not from Now, so a late update does not shift the
        // daily rhythm.
        _processTime += days * WorldTime.DayInMs;
    }

    public void Reset()
    {
        _rolling = 0;
        _processTime = InactiveTime;
    }

    public override void CollectModifiers(Modifiers m)
    {
        if (_rolling >= ActiveThreshold)
            m.Add(ModifyType.Strength, 1);
    }

    public override void Serialize(JNode node)
    {
        if (_rolling != -1)
            node["rolling"].AsInt = _rolling;
        WriteTime(node, "rollingTimer", _processTime, unless: InactiveTime);
    }

    public override void Deserialize(JNode node)
    {
        node.Read("rolling", ref _rolling);
        ReadTime(node, "rollingTimer", ref _processTime);
    }
}
