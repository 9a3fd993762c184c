using System.Numerics;

namespace Zelk;

public sealed partial class CharacterComponent
{
    /// <summary>One for each <see cref="AudioSourceType"/>, made when first needed.</summary>
    [NonSerialized]
    readonly AudioSource?[] _audioSource = new AudioSource?[3];

    public enum AudioSourceType
    {
        /// <summary>The voice, and all that the body does.</summary>
        Character,

        /// <summary>One sound at a time, which may go on and on.</summary>
        CharacterLoop,

        /// <summary>Firearms, which carry further.</summary>
        Weapon,
    }

    public AudioSourceType GetWeaponAudioSourceType =>
        Character.WeaponProto is var weapon && weapon != null && weapon.IsRangedCombat ? AudioSourceType.Weapon : AudioSourceType.Character;

    /// <summary>Nobody hears how those get into a level who are there from the start, dead or alive.</summary>
    bool CanSound => _spawn && !_fromDie;

    /// <summary>Each further sound on the loop source is quieter than the last by its own volume.</summary>
    public void PlaySound(AudioClip? sound, float volume, AudioSourceType type)
    {
        if (sound == null || !CanSound)
            return;
        var source = GetAudioSource(type);
        if (type != AudioSourceType.CharacterLoop)
        {
            source.PlayOnce(sound, volume);
            return;
        }
        source.Clip = sound;
        source.Volume *= volume;
        source.Play();
    }

    public void PlaySoundOnPlace(AudioClip? sound, float volume) => PlaySound(sound, volume, AudioSourceType.Character);

    /// <summary>Is heard from a place in the world, also after the character has left.</summary>
    public void PlaySoundAtPosition(AudioClip? sound, Vector3 position, float volume, AudioSourceType type)
    {
        if (sound == null)
            return;
        var place = new SceneObject(nameof(PlaySoundAtPosition)) { Position = position };
        AddAudioSource(place, type).PlayOnce(sound, volume);
        place.Destroy(sound.Length);
    }

    public void PlayRandomSound(AudioClipRef[]? sounds, float volume, AudioSourceType type) =>
        LoadRandomSound(sounds, clip => PlaySound(clip, volume, type));

    /// <summary>Always as a sound of the character, whatever its kind.</summary>
    public void PlayRandomSoundAtPosition(AudioClipRef[]? sounds, Vector3 position, float volume, AudioSourceType type) =>
        LoadRandomSound(sounds, clip => PlaySoundAtPosition(clip, position, volume, AudioSourceType.Character));

    public AudioSource GetAudioSource(AudioSourceType type)
    {
        var source = _audioSource[(int)type];
        return source != null ? source : _audioSource[(int)type] = AddAudioSource(SceneObject, type);
    }

    /// <summary>The source can be used at once; how it carries is settled when the body's settings are there.</summary>
    public AudioSource AddAudioSource(SceneObject to, AudioSourceType type)
    {
        var source = to.Add<AudioSource>();
        if (Character.creatureProto is var body && body != null)
            body.SoundSettings.GetAsync(settings => SetAudioSourceData(settings, type, source));
        return source;
    }

    public static void SetAudioSourceData(AudioSourceSettings? settings, AudioSourceType type, AudioSource? source)
    {
        var template = settings == null ? null : settings.Of(type);
        var pattern = template == null ? null : template.Root.Get<AudioSource>();
        if (pattern == null || source == null)
            return;
        source.CopySettings(pattern);
        source.Pitch += Rand.Range(-settings!.PitchRandomizer, settings.PitchRandomizer);
    }

    void LoadRandomSound(AudioClipRef[]? sounds, Action<AudioClip> play)
    {
        if (sounds is not { Length: > 0 } || CameraControl.InMainMenu)
            return;
        sounds[Rand.Range(0, sounds.Length)].GetAsync(clip =>
        {
            // The character may be gone by the time the sound has been read.
            if (clip != null && !IsDestroyed)
                play(clip);
        });
    }
}
