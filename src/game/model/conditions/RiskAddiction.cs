using JSon;
using static Zelk.CharacterStats;

namespace Zelk;

/// <summary>
/// Each dose leaves some hours of exposure, and the more of it, the likelier the next dose makes the player an addict:
/// high at first, then without.
/// </summary>
public abstract class RiskAddiction(string timerKey, string riskKey) : Condition
{
    /// <summary>The exposure that a dose adds.</summary>
    public const long riskStep = 4 * WorldTime.HourInMs;

    protected long _riskTime;
    protected long _processTime = InactiveTime;

    /// <summary>When being high turns into craving.</summary>
    public long StartTime => _processTime + (12 * WorldTime.HourInMs);

    /// <summary>When the craving is over.</summary>
    public long EndTime => _processTime + Length;

    public override ConditionLevel Level
    {
        get
        {
            if (_processTime == InactiveTime || Now > EndTime)
                return ConditionLevel.Normal;
            return Now > StartTime ? ConditionLevel.Critical : ConditionLevel.Warning;
        }
    }

    protected abstract long Length { get; }

    protected abstract Perk Protection { get; }

    protected bool IsCraving => _processTime != InactiveTime && Game.World.worldTime.InTimeRange(StartTime, EndTime);

    public float GetRiskCoeff(double step) => (float)(_riskTime / step);

    /// <summary>Takes a dose.</summary>
    public void Bulk(Character owner)
    {
        if (!IsAtRisk(owner))
            return;
        var risk = Math.Max(0, BaseRisk(owner) - (owner.Stats.FirstAid / 20));
        for (var left = (int)Math.Ceiling(GetRiskCoeff(riskStep)); left > 0 && risk < 100; left--)
            risk += risk / 2;
        var dice = Rand.Range(0, 100);
        Log.Detail(Report(risk, dice));
        if (dice < risk || Level > ConditionLevel.Normal)
            _processTime = Now;
        if (risk < 100)
            _riskTime += riskStep;
    }

    /// <summary>A cure, which helps only who craves.</summary>
    public void Anti()
    {
        if (IsCraving)
            _processTime = InactiveTime;
    }

    public void Reset()
    {
        _riskTime = 0;
        _processTime = InactiveTime;
    }

    public override void OnUpdate(Character owner, long delta)
    {
        if (_processTime != InactiveTime && !IsAtRisk(owner))
            Reset();
        if (_riskTime > 0)
            _riskTime = Math.Max(0, _riskTime - delta);
    }

    public override void Serialize(JNode node)
    {
        WriteTime(node, timerKey, _processTime, unless: InactiveTime);
        WriteTime(node, riskKey, _riskTime, unless: 0);
    }

    public override void Deserialize(JNode node)
    {
        ReadTime(node, timerKey, ref _processTime);
        ReadTime(node, riskKey, ref _riskTime);
    }

    protected abstract string Report(int risk, int dice);

    protected virtual int BaseRisk(Character owner) => 7;

    bool IsAtRisk(Character owner) => owner.IsPlayer && !owner.HasPerk(Protection);
}
