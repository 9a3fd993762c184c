/*
 * Keeps the list of running voices and once a frame, in the Sound phase, moves each by real time,
 * works out how loud and on which side it is, and hands it to the device. Start adds to that list,
 * while StopAll only marks voices as ended. Step then stops the ended ones on the device and drops
 * them from the list. Without a device the voices advance and end just the same.
 */
namespace Zelk.Engine;

/// <summary>Moves all voices by the frame clock and tells the device, if there is one, how loud each is.</summary>
public sealed class SoundService : Service
{
    const string StandardMixer = "Sounds/Mixer";

    readonly List<Voice> voices = [];
    AudioMixer? mixer;
    /// <summary>
    /// Set by the first read of Mixer, so the content is searched only once, even when it has no
    /// mixer.
    /// </summary>
    bool looked;

    /// <summary>None without a window or where the machine has no sound.</summary>
    public IAudioDevice? Device { get; set; }

    public IReadOnlyList<Voice> Voices => voices;

    internal float Volume { get; set; } = 1;

    /// <summary>The content's own unless somebody sets another.</summary>
    internal AudioMixer? Mixer
    {
        get
        {
            if (!looked && mixer == null && App.Assets.Has(StandardMixer, typeof(AudioMixer)))
                mixer = App.Assets.Load<AudioMixer>(StandardMixer);
            looked = true;
            return mixer;
        }
        set => mixer = value;
    }

    internal List<AudioListener> Listeners { get; } = [];

    public override void Dispose()
    {
        if (Device is not { } device)
            return;
        foreach (var voice in voices)
            device.Stop(voice);
        device.Dispose();
    }

    internal Voice Start(AudioClip clip, AudioSource source, float volume, bool once)
    {
        var voice = new Voice(clip, source, volume, once);
        voices.Add(voice);
        return voice;
    }

    internal void StopAll(AudioSource source)
    {
        // End leaves the list as it is, so this loop may call it; the next Step stops and removes
        // these voices.
        foreach (var voice in voices)
            if (ReferenceEquals(voice.Source, source))
                voice.End();
    }

    protected override void OnBegin()
    {
        App.Assets.Add(new AssetLoader<AudioClip>(file => new AudioClip(file.Bytes), ".ogg"));
        App.Assets.Add(new VideoLoader());
        App.Assets.Add(new DriftingClipLoader());
        App.Frame.Add(FramePhase.Sound, Step);
    }

    void Step()
    {
        // With several listeners the one added last hears.
        var listener = Listeners.Count > 0 ? Listeners[^1].SceneObject : null;
        for (var i = 0; i < voices.Count; i++)
        {
            var voice = voices[i];
            if (!voice.Ended)
                Update(voice, listener);
            if (voice.Ended)
                Device?.Stop(voice);
            else
                Device?.Play(voice);
        }
        // Removed only after the loop, so that no index shifts and the device has been told of
        // each ended voice.
        voices.RemoveAll(static x => x.Ended);
    }

    void Update(Voice voice, SceneObject? listener)
    {
        var source = voice.Source;
        voice.Pitch = Math.Max(source.Pitch, 0);
        // The pitch must be set before, because Advance multiplies by it: 0.02 seconds at pitch 2
        // move the position by 0.04.
        voice.Advance(App.Clock.RealDelta);
        var (gain, pan) = source.Hear(listener);
        var group = Mixer == null || source.Group.Length == 0 ? 1 : Mixer.Gain(source.Group);
        // A plain product: gain 0.5, own volume 0.8, no group and global volume 0.5 give 0.2.
        voice.Gain = Maths.Clamp01(gain * voice.OwnVolume * group * Volume);
        voice.Pan = pan;
    }
}
