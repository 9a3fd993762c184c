namespace Zelk.Engine;

/// <summary>One sound on its way. The frame clock moves it, so it ends at the same moment with or without a device.</summary>
public sealed class Voice
{
    internal Voice(AudioClip clip, AudioSource source, float volume, bool loop) =>
        (Clip, Source, OwnVolume, Loop) = (clip, source, volume, loop);

    public AudioClip Clip { get; }

    public bool Loop { get; internal set; }

    public bool Ended { get; internal set; }

    /// <summary>Seconds from the clip's start.</summary>
    public float Position { get; internal set; }

    /// <summary>0 to 1 after mixer, distance and global volume.</summary>
    public float Gain { get; internal set; }

    /// <summary>-1 left to 1 right.</summary>
    public float Pan { get; internal set; }

    public float Pitch { get; internal set; } = 1;

    /// <summary>For the device: what it plays the voice with.</summary>
    public object? Handle { get; set; }

    /// <summary>Set when the position jumped and the device has to follow.</summary>
    public bool Moved { get; set; }

    internal AudioSource Source { get; }

    internal float OwnVolume { get; }

    internal void Advance(float seconds)
    {
        Position += seconds * Pitch;
        if (Position < Clip.Length)
            return;
        if (Loop && Clip.Length > 0)
            Position %= Clip.Length;
        else
            Ended = true;
    }
}
