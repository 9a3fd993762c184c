namespace Zelk;

/// <summary>Something that an effect does once, some time after it began.</summary>
public sealed class EffectApplyer
{
    ApplyerType _type;
    int _delay;
    WorldTime.TimeMode _delayMode;
    ApplyerValueType _valueType;
    int[] _value = [];

    public enum ApplyerType
    {
        None,
        Health,
        Radiation,
        Toxic,
        Hunger,
        AntiDrug,
        AntiAlco,
        JetVirus,
        AntiBlind,
        Hallucinating,
        ZooMan,
        Meal,
        Beetroot,
        Hangover,
        Amnesia,
    }

    /// <summary>How the amount is found among the values.</summary>
    public enum ApplyerValueType
    {
        Number,
        RandomMinMax,
        ChooseOne,
        BySkill,
    }

    public EffectApplyer()
    {
    }

    public EffectApplyer(ApplyerType type, ApplyerValueType valueType, int[] value, int delay = 0, WorldTime.TimeMode delayMode = WorldTime.TimeMode.Minute) =>
        (_type, _valueType, _value, _delay, _delayMode) = (type, valueType, value, delay, delayMode);

    public ApplyerType Type => _type;

    public ApplyerValueType ValueType => _valueType;

    public int[] Value => _value;

    /// <summary>How many values the amount is drawn from; most kinds ask for no amount.</summary>
    public int LeastValues => _type switch
    {
        ApplyerType.Health or ApplyerType.Radiation or ApplyerType.Toxic or ApplyerType.Hunger or ApplyerType.Meal =>
            _valueType is ApplyerValueType.RandomMinMax or ApplyerValueType.BySkill ? 2 : 1,
        _ => 0,
    };

    public long Delay => WorldTime.ToTime(_delay, _delayMode);

    public int DelayInMin => (int)(Delay / WorldTime.MinuteInMs);
}
