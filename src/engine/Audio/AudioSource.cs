using System.Numerics;

namespace Zelk.Engine;

/// <summary>Plays sounds from where its object stands. Sounds go on while the game is paused.</summary>
public sealed class AudioSource : Component
{
    [NonSerialized]
    Voice? voice;

    [NonSerialized]
    float time;

    public AudioClip? Clip { get; set; }

    public bool Loop { get; set; }

    public float Volume { get; set; } = 1;

    public float Pitch { get; set; } = 1;

    public bool PlayOnEnable { get; set; }

    /// <summary>0 is heard alike everywhere, 1 comes from the object's place.</summary>
    public float SpatialBlend { get; set; }

    /// <summary>Up to here the sound is at its full volume.</summary>
    public float MinDistance { get; set; } = 4;

    public float MaxDistance { get; set; } = 60;

    public RollOff RollOff { get; set; }

    public Curve? DistanceCurve { get; set; }

    /// <summary>The mixer's group that this source plays through.</summary>
    public string Group { get; set; } = "";

    /// <summary>True from the call that starts a sound, also one over others, until the last has ended.</summary>
    public bool IsPlaying => Sounding > 0;

    [field: NonSerialized]
    internal int Sounding { get; set; }

    /// <summary>Seconds from the clip's start; may be set before playing, too.</summary>
    public float PlayTime
    {
        get => voice is { Ended: false } playing ? playing.Position : time;
        set
        {
            var place = Math.Clamp(value, 0, Clip == null ? 0 : Clip.Length);
            if (voice is { Ended: false } playing)
                (playing.Position, playing.Moved) = (place, true);
            else
                time = place;
        }
    }

    public void Play()
    {
        voice?.End();
        voice = null;
        if (Clip == null || !IsActive)
            return;
        voice = Sound.Service.Start(Clip, this, 1, once: false);
        voice.Position = time;
        voice.Moved = time > 0;
        time = 0;
    }

    /// <summary>Ends everything that the source plays.</summary>
    public void Stop()
    {
        if (Sounding > 0)
            Sound.Service.StopAll(this);
        voice = null;
    }

    /// <summary>Plays a clip over whatever else the source plays.</summary>
    public void PlayOnce(AudioClip? clip, float volume = 1)
    {
        if (clip != null && IsActive)
            Sound.Service.Start(clip, this, volume, once: true);
    }

    /// <summary>Takes over all settings of another source but its clip.</summary>
    public void CopySettings(AudioSource other)
    {
        (Loop, Volume, Pitch, PlayOnEnable) = (other.Loop, other.Volume, other.Pitch, other.PlayOnEnable);
        (SpatialBlend, MinDistance, MaxDistance, RollOff, DistanceCurve) = (other.SpatialBlend, other.MinDistance, other.MaxDistance, other.RollOff, other.DistanceCurve);
        Group = other.Group;
    }

    /// <summary>What is left of the volume at a distance, 0 to 1.</summary>
    public float VolumeAt(float distance)
    {
        var share = MaxDistance <= 0 ? 1 : Maths.Clamp01(distance / MaxDistance);
        return RollOff switch
        {
            RollOff.Linear => 1 - Maths.InverseLerp(MinDistance, MaxDistance, distance),
            RollOff.Curve when DistanceCurve is not null => Maths.Clamp01(DistanceCurve.At(share)),
            _ => distance >= MaxDistance ? 0 : MinDistance / Math.Max(distance, MinDistance),
        };
    }

    protected internal override void OnEnable()
    {
        if (PlayOnEnable)
            Play();
    }

    protected internal override void OnDisable() => Stop();

    internal (float Gain, float Pan) Hear(SceneObject? listener)
    {
        var volume = Maths.Clamp01(Volume);
        if (SpatialBlend <= 0)
            return (volume, 0);
        // Without ears in the world only the sounds of the interface are left.
        if (listener is null)
            return (volume * (1 - Maths.Clamp01(SpatialBlend)), 0);
        var way = Position - listener.Position;
        var distance = way.Length();
        var near = Maths.LerpFree(1, VolumeAt(distance), Maths.Clamp01(SpatialBlend));
        var side = distance < 0.01f ? 0 : Vector3.Dot(way / distance, listener.Right);
        // Ears hear both sides a little, and nothing jumps when a sound passes close by.
        return (volume * near, side * 0.75f * SpatialBlend * Math.Min(distance / 3, 1));
    }
}
