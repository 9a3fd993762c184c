namespace Zelk.Engine;

/// <summary>One sound on its way. The frame clock moves it, so it ends at the same moment with or without a device.</summary>
public sealed class Voice
{
    readonly bool once;

    internal Voice(AudioClip clip, AudioSource source, float volume, bool once)
    {
        (Clip, Source, OwnVolume, this.once) = (clip, source, volume, once);
        source.Sounding++;
    }

    public AudioClip Clip { get; }

    /// <summary>As the source says at the moment: it may be set up only after it began to play.</summary>
    public bool Loop => !once && Source.Loop;

    public bool Ended { get; private set; }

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
            End();
    }

    internal void End()
    {
        if (Ended)
            return;
        Ended = true;
        Source.Sounding--;
    }
}
