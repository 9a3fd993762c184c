using JSon;

namespace Zelk;

/// <summary>
/// A dose that only medicine lowers. Above a threshold it makes the player sick again and again, the sooner and
/// the worse the higher it is.
/// </summary>
public sealed partial class Radiation : Condition
{
    public const float MinRadiation = 0;
    public const float MaxRadiation = 1500;
    public const float ActiveThreshold = 150;
    public const long WaitTime0 = WorldTime.DayInMs;
    public const long WaitTime2 = 12 * WorldTime.HourInMs;
    public const long WaitTime8 = 3 * WorldTime.HourInMs;
    public const long DeathDoseTime = 20 * WorldTime.MinuteInMs;

    const float DeadlyBand = 50;

    float _value;
    long _processTime = InactiveTime;
    long _processTimePrev = InactiveTime;

    public enum State
    {
        State_None,
        State_300,
        State_500,
        State_600,
        State_1000,
        State_Max,
    }

    /// <summary>How sick the last attack left the character.</summary>
    public State radState { get; private set; }

    /// <summary>Something began that the player has not been told of yet.</summary>
    public bool Got { get; set; }

    public float Value
    {
        get => _value;
        set => _value = Math.Clamp(value, MinRadiation, MaxRadiation);
    }

    public bool Active => _processTime != InactiveTime;

    public override ConditionLevel Level => _value switch
    {
        < ActiveThreshold => ConditionLevel.Normal,
        < MaxRadiation / 2 => ConditionLevel.Warning,
        _ => ConditionLevel.Critical,
    };

    /// <summary>A source never raises the dose above its own threshold, and never lowers it.</summary>
    public void Apply(float r, float threshold)
    {
        Value = Math.Max(_value, Math.Min(_value + r, threshold));
        if (_value <= ActiveThreshold)
            return;
        Got |= !Active;
        SetTimer(!Active);
    }

    /// <summary>Without force a running timer is only ever brought forward.</summary>
    public void SetTimer(bool force)
    {
        var due = Now + Wait(_value);
        if (force || due < _processTime)
            _processTime = due;
    }

    public void SetProcessTimePrev(long value) => _processTimePrev = value;

    public override void OnUpdate(Character owner, long delta)
    {
        if (!owner.IsPlayer)
        {
            Reset();
            return;
        }
        if (!Active || Now < _processTime)
            return;
        if (_processTimePrev == InactiveTime)
        {
            Got = true;
            _processTimePrev = _processTime;
        }
        Process(owner);
        SetTimer(true);
    }

    public void Reset()
    {
        _processTime = _processTimePrev = InactiveTime;
        _value = 0;
        Got = false;
        radState = State.State_None;
    }

    public override void Serialize(JNode node)
    {
        node["radiation"].AsFloat = _value;
        node["radiationTimer"].AsGameTime = _processTime;
        if (radState != State.State_None)
            node["radiationStage"].AsInt = (int)radState;
    }

    public override void Deserialize(JNode node)
    {
        if (node["radiation"].Exists(out var dose))
            Value = dose.AsFloat;
        ReadTime(node, "radiationTimer", ref _processTime);
        var stage = (State)node.IntOr("radiationStage", (int)State.State_None);
        radState = Enum.IsDefined(stage) ? stage : State.State_None;
    }

    static long Wait(float dose) => dose switch
    {
        < 600 => WaitTime0,
        < 1000 => WaitTime2,
        >= MaxRadiation - DeadlyBand => DeathDoseTime,
        _ => WaitTime8,
    };
}
