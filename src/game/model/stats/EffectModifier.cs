namespace Zelk;

/// <summary>A change that begins some time after its effect and passes again.</summary>
public class EffectModifier : Modifier
{
    int _duration = -1;
    WorldTime.TimeMode _durationMode;
    int _delay;
    WorldTime.TimeMode _delayMode;

    public EffectModifier()
    {
    }

    public EffectModifier(ModifyType type, int value, int duration, WorldTime.TimeMode durationMode, int delay = 0, WorldTime.TimeMode delayMode = WorldTime.TimeMode.Minute)
        : base(type, value) =>
        (_duration, _durationMode, _delay, _delayMode) = (duration, durationMode, delay, delayMode);

    /// <summary>Milliseconds of game time from the beginning of the effect.</summary>
    public long Delay => WorldTime.ToTime(_delay, _delayMode);

    public long Duration => WorldTime.ToTime(_duration, _durationMode);

    public int DelayInMin => (int)(Delay / WorldTime.MinuteInMs);

    public int DurationInMin => (int)(Duration / WorldTime.MinuteInMs);
}
