using JSon;

namespace Zelk;

/// <summary>A dose that hurts the player hour by hour while the body works it off.</summary>
public sealed class Toxic : Condition
{
    public const float MaxToxic = 1000;
    public const float ActiveThreshold = 100;
    public const float HealPerHour = 100;
    public const long WaitTime = WorldTime.HourInMs;

    readonly int _maxDamage = 60;
    long _processTime = InactiveTime;

    public ObservableIntegralProperty<float> ObservableValue { get; } = new(0);

    /// <summary>Something began or ended that the player has not been told of yet.</summary>
    public bool Got { get; set; }

    public float Value
    {
        get => ObservableValue.Value;
        set => ObservableValue.Set(Math.Clamp(value, 0, MaxToxic));
    }

    public bool Active => _processTime != InactiveTime;

    public override ConditionLevel Level => Value switch
    {
        < ActiveThreshold => ConditionLevel.Normal,
        < MaxToxic / 2 => ConditionLevel.Warning,
        _ => ConditionLevel.Critical,
    };

    /// <summary>A source never raises the dose above its own threshold, and never lowers it.</summary>
    public void Apply(float r, float threshold)
    {
        Value = Math.Max(Value, Math.Min(Value + r, threshold));
        StartTimer();
        // Who can take no more is hurt the sooner. While the clock stands still, zones add nothing and hurry nothing.
        if (r != 0 && Value >= MaxToxic && _processTime > 0)
            _processTime -= WorldTime.MinuteInMs;
    }

    public void Apply(int value)
    {
        Value += value;
        StartTimer();
    }

    public override void OnUpdate(Character owner, long delta)
    {
        if (!owner.IsPlayer)
        {
            Reset();
            return;
        }
        if (!Active || Now < _processTime)
            return;
        Process(owner);
        Heal(HealPerHour);
        Got |= !Active;
        _processTime = Value == 0 ? InactiveTime : Now + WaitTime;
    }

    public void Process(Character owner)
    {
        if (Value <= ActiveThreshold)
            return;
        var amount = (int)(Value / MaxToxic * _maxDamage);
        if (owner.HasPerk(CharacterStats.Perk.SP_ToxicHeal))
            owner.ToxicHeal(amount);
        else
            owner.ToxicDamage(amount);
    }

    /// <summary>An hour's worth, whatever is asked for.</summary>
    public void Heal(float r)
    {
        Value -= HealPerHour;
        if (Value < ActiveThreshold)
            _processTime = InactiveTime;
    }

    public void Reset()
    {
        _processTime = InactiveTime;
        Value = 0;
        Got = false;
    }

    public override void Serialize(JNode node)
    {
        node["toxic"].AsFloat = Value;
        node["toxicTimer"].AsGameTime = _processTime;
    }

    public override void Deserialize(JNode node)
    {
        if (node["toxic"].Exists(out var dose))
            Value = dose.AsFloat;
        ReadTime(node, "toxicTimer", ref _processTime);
    }

    void StartTimer()
    {
        if (Value <= ActiveThreshold || Active)
            return;
        Got = true;
        _processTime = Now + WaitTime;
    }
}
