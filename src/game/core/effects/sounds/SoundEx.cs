namespace Zelk;

/// <summary>Fades the sound beside it in, from a place of its own, so that two fires never crackle alike.</summary>
public sealed class SoundEx : Component
{
    /// <summary>Seconds until the full volume.</summary>
    public float _fadeTime = 3;

    [NonSerialized]
    AudioSource? _src;

    [NonSerialized]
    float _volume;

    /// <summary>Has a source play through the group of that name in the mixer that is in use now.</summary>
    public static void ResetSoundMixer(AudioSource? source)
    {
        var mixer = Game.World.HUD.AudioMixer;
        if (source == null || source.Group.Length == 0 || mixer == null)
            return;
        foreach (var group in mixer.Groups)
            if (group.Name.Equals(source.Group, StringComparison.OrdinalIgnoreCase))
            {
                source.Group = group.Name;
                return;
            }
    }

    protected override void OnStart()
    {
        _src = Get<AudioSource>();
        if (_src == null)
            return;
        (_volume, _src.Volume) = (_src.Volume, 0);
        if (_src.Clip != null)
            _src.PlayTime = Rand.ForShow.Range(0, _src.Clip.Length / 2);
        ResetSoundMixer(_src);
    }

    protected override void OnStep()
    {
        if (_src != null)
            _src.Volume = Math.Clamp(_src.Volume + (_volume * Time.Delta / _fadeTime), 0, _volume);
    }
}
