namespace Zelk;

public sealed partial class CharacterComponent
{
    [NonSerialized]
    readonly AudioSource?[] sources = new AudioSource?[3];

    public enum AudioSourceType
    {
        Character,
        CharacterLoop,
        Weapon,
    }

    public void PlaySound(AudioClip? sound, float volume, AudioSourceType type)
    {
        if (sound != null)
            SourceOf(type).PlayOnce(sound, volume);
    }

    public void PlayRandomSound(AudioClipRef[] sounds, float volume, AudioSourceType type)
    {
        if (sounds.Length > 0)
            PlaySound(sounds[Rand.Range(0, sounds.Length)].Get(), volume, type);
    }

    /// <summary>The voice is the body's own source; the others sound like it, so that none cuts another off.</summary>
    AudioSource SourceOf(AudioSourceType type)
    {
        var source = sources[(int)type];
        if (source != null)
            return source;
        var voice = SceneObject.GetOrAdd<AudioSource>();
        if (type == AudioSourceType.Character)
            return sources[0] = voice;
        source = new SceneObject(type.ToString(), SceneObject).Add<AudioSource>();
        source.CopySettings(voice);
        return sources[(int)type] = source;
    }
}
