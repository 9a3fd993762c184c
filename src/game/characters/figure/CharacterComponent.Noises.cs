using System.Numerics;
using static Zelk.CreatureProto;

namespace Zelk;

public sealed partial class CharacterComponent
{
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
        Character.WeaponProto.Exists(out var weapon) && weapon.IsRangedCombat ? AudioSourceType.Weapon : AudioSourceType.Character;

    internal Noises Noises { get; }

    /// <summary>Nobody hears how those get into a level who are there from the start, dead or alive.</summary>
    internal bool CanSound => _spawn && !Remains.CameDead;

    /// <summary>Each further sound on the loop source is quieter than the last by its own volume.</summary>
    public void PlaySound(AudioClip? sound, float volume, AudioSourceType type) => Noises.Play(sound, volume, type);

    public void PlaySoundOnPlace(AudioClip? sound, float volume) => PlaySound(sound, volume, AudioSourceType.Character);

    /// <summary>Is heard from a place in the world, also after the character has left.</summary>
    public void PlaySoundAtPosition(AudioClip? sound, Vector3 position, float volume, AudioSourceType type) => Noises.PlayAt(sound, position, volume, type);

    public void PlayRandomSound(AudioClipRef[]? sounds, float volume, AudioSourceType type) => Noises.PlayAny(sounds, volume, type);

    /// <summary>Always as a sound of the character, whatever its kind.</summary>
    public void PlayRandomSoundAtPosition(AudioClipRef[]? sounds, Vector3 position, float volume, AudioSourceType type) =>
        Noises.PlayAnyAt(sounds, position, volume);

    public AudioSource GetAudioSource(AudioSourceType type) => Noises.Source(type);

    /// <summary>The source can be used at once; how it carries is settled when the body's settings are there.</summary>
    public AudioSource AddAudioSource(SceneObject to, AudioSourceType type) => Noises.AddSource(to, type);

    public static void SetAudioSourceData(AudioSourceSettings? settings, AudioSourceType type, AudioSource? source) => Noises.SetUp(settings, type, source);

    /// <summary>A sound that clips know by a name.</summary>
    public void OnAnimPlaySound(string sound) => PlayAnimSound(sound, false);

    public void PlayAnimSound(string name, bool loop) => Noises.PlayNamed(name, loop ? AudioSourceType.CharacterLoop : AudioSourceType.Character);

    public void StopLoopSound() => Noises.StopLoop();

    /// <summary>A foot touches the ground. Blends of walking and running tell both kinds of steps; one is heard.</summary>
    public void OnAnimStep(AimStepMode mode) => Noises.Step(mode, Walker.DesiredSpeed);

    public void OnAnimReload()
    {
        if (Character.WeaponProto.Exists(out var weapon))
            PlayRandomSound(weapon.Reload.Sounds, 1, AudioSourceType.Character);
    }

    /// <summary>An object under the feet decides how steps sound.</summary>
    public void BeginGroundType(int objectid, SoundsData.GroundType type) => Noises.BeginGround(objectid, type);

    public void EndGroundType(int objectid) => Noises.EndGround(objectid);
}
