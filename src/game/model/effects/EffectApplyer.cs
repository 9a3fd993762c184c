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

    public long Delay => WorldTime.ToTime(_delay, _delayMode);

    public int DelayInMin => (int)(Delay / WorldTime.MinuteInMs);
}
