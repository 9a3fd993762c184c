/*
 * Plays a character's sounds through audio sources that are made on demand and kept by type. The
 * PlayAny methods pick one clip at random, load it and pass it to Play or PlayAt when it arrives.
 * Step chooses footsteps by speed and by the ground that BeginGround and EndGround keep track of.
 * New sources take their settings from the creature's prototype, where there is one.
 */
using System.Numerics;
using static Zelk.CharacterComponent;
using static Zelk.CreatureProto;
using GroundType = Zelk.CreatureProto.SoundsData.GroundType;

namespace Zelk;

/// <summary>All that is heard of one character: its voice, its steps, its weapon.</summary>
sealed class Noises(CharacterComponent owner)
{
    const float StepVolume = 0.3f;

    /// <summary>One for each <see cref="AudioSourceType"/>, made when first needed.</summary>
    readonly AudioSource?[] _audioSource = new AudioSource?[3];

    /// <summary>
    /// The object that set the current ground; only its own leaving clears it.
    /// </summary>
    int _groundID;
    GroundType _groundType;

    public void Play(AudioClip? sound, float volume, AudioSourceType type)
    {
        // For clips that had to be loaded, CanSound is asked when they arrive, not when they were
        // requested.
        if (sound == null || !owner.CanSound)
            return;
        var source = Source(type);
        // Only the loop occupies the source's clip, which lets StopLoop end it; other sounds are
        // played once.
        if (type != AudioSourceType.CharacterLoop)
        {
            source.PlayOnce(sound, volume);
            return;
        }
        source.Clip = sound;
        source.Volume *= volume;
        source.Play();
    }

    public void PlayAt(AudioClip? sound, Vector3 position, float volume, AudioSourceType type)
    {
        if (sound == null)
            return;
        // The sound gets an object of its own, which stays at the position while the character
        // moves on and is removed after the clip's length.
        var place = new SceneObject(nameof(CharacterComponent.PlaySoundAtPosition)) { Position = position };
        AddSource(place, type).PlayOnce(sound, volume);
        place.Destroy(sound.Length);
    }

    public void PlayAny(AudioClipRef[]? sounds, float volume, AudioSourceType type) =>
        LoadAny(sounds, clip => Play(clip, volume, type));

    public void PlayAnyAt(AudioClipRef[]? sounds, Vector3 position, float volume) =>
        LoadAny(sounds, clip => PlayAt(clip, position, volume, AudioSourceType.Character));

    /// <summary>One of those that the body has under a name for its clips.</summary>
    public void PlayNamed(string name, AudioSourceType type)
    {
        var body = owner.Character.creatureProto;
        // A missing body or an unknown name gives null, which LoadAny passes over in silence.
        PlayAny(body == null ? null : Array.Find(body.AnimSounds, x => x.key == name)?.Sounds, 1, type);
    }

    public void StopLoop()
    {
        // Looks into the array rather than calling Source, which would make a source just to stop
        // it.
        if (_audioSource[(int)AudioSourceType.CharacterLoop].Exists(out var source))
            source.Stop();
    }

    public void Step(AimStepMode mode, float speed)
    {
        var body = owner.Character.creatureProto;
        if (body == null)
            return;
        // Exactly walking speed still counts as walking. With a walking speed of 2, a Run step is
        // silent at 2 and a Walk step at 2.1.
        var runs = speed > body.MoveSpeedWalk;
        if ((mode == AimStepMode.Run && !runs) || (mode == AimStepMode.Walk && runs) || body.Sounds.Steps.Length == 0)
            return;
        // Ground underfoot goes before that of the world.
        var ground = _groundType != GroundType.Default ? _groundType : Game.World.GroundType;
        var steps = Array.Find(body.Sounds.Steps, x => x.Ground == ground);
        // Ground without sounds of its own uses the first entry, which exists because an empty
        // list returned above.
        PlayAny(steps is { Sounds.Length: > 0 } ? steps.Sounds : body.Sounds.Steps[0].Sounds, StepVolume, AudioSourceType.Character);
    }

    public void BeginGround(int objectid, GroundType type) => (_groundID, _groundType) = (objectid, type);

    public void EndGround(int objectid)
    {
        // When areas overlap, entering 5, then 7, then leaving 5 keeps the ground of 7.
        if (objectid == _groundID)
            ForgetGround();
    }

    public void ForgetGround() => (_groundID, _groundType) = (0, GroundType.Default);

    public AudioSource Source(AudioSourceType type)
    {
        var source = _audioSource[(int)type];
        return source != null ? source : _audioSource[(int)type] = AddSource(owner.SceneObject, type);
    }

    public AudioSource AddSource(SceneObject to, AudioSourceType type)
    {
        var source = to.Add<AudioSource>();
        // The source is returned without waiting for its settings; SetUp applies them once they
        // are loaded.
        if (owner.Character.creatureProto.Exists(out var body))
            body.SoundSettings.GetAsync(settings => SetUp(settings, type, source));
        return source;
    }

    public static void SetUp(AudioSourceSettings? settings, AudioSourceType type, AudioSource? source)
    {
        var template = settings == null ? null : settings.Of(type);
        var pattern = template == null ? null : template.Root.Get<AudioSource>();
        // The source is checked too, as it may have gone while the settings were loading.
        if (pattern == null || source == null)
            return;
        source.CopySettings(pattern);
        // Shifts the copied pitch, so a randomizer of 0.1 moves it by up to 0.1 either way. This
        // must follow CopySettings, which would overwrite it.
        source.Pitch += Rand.ForShow.Range(-settings!.PitchRandomizer, settings.PitchRandomizer);
    }

    void LoadAny(AudioClipRef[]? sounds, Action<AudioClip> play)
    {
        if (sounds is not { Length: > 0 } || CameraControl.InMainMenu)
            return;
        sounds[Rand.ForShow.Range(0, sounds.Length)].GetAsync(clip =>
        {
            // The character may be gone by the time the sound has been read.
            if (clip != null && !owner.IsDestroyed)
                play(clip);
        });
    }
}
