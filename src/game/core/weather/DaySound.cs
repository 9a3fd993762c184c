namespace Zelk;

/// <summary>Lets the sound beside it be heard only by day or only at night.</summary>
public sealed class DaySound : Component
{
    public Type SoundType;

    [NonSerialized]
    AudioSource? _audioSource;

    public enum Type
    {
        Both,
        Day,
        Night,
    }

    protected override void OnStart()
    {
        _audioSource = Get<AudioSource>();
        if (_audioSource != null)
            _audioSource.PlayOnEnable = false;
    }

    protected override void OnStep()
    {
        if (_audioSource == null)
            return;
        if (SoundType != Type.Both)
            _audioSource.Enabled = Game.World.Weather.IsDay == (SoundType == Type.Day);
        // From its first time on the source starts by itself.
        if (!_audioSource.Enabled || _audioSource.PlayOnEnable)
            return;
        _audioSource.PlayOnEnable = true;
        _audioSource.Play();
    }
}
