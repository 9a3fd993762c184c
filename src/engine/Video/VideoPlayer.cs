using SkiaSharp;

namespace Zelk.Engine;

/// <summary>
/// Plays a video in real time. Whoever waits for it is always told: prepared, then the end, or an error
/// when the file is missing or broken.
/// </summary>
public sealed class VideoPlayer : Component
{
    readonly List<bool> tracksOn = [];
    AudioSource[] voices = [];
    SKBitmap? picture;
    bool preparing;
    bool playWhenPrepared;

    public VideoClip? Clip { get; set; }

    /// <summary>Where the picture is shown: over everything this camera sees. A camera that shows no layer shows no video.</summary>
    public Camera? TargetCamera { get; set; }

    public bool Loop { get; set; }

    public EventList Prepared { get; set; } = new();

    public EventList EndReached { get; set; } = new();

    public EventList<string> Failed { get; set; } = new();

    [field: NonSerialized]
    public bool IsPrepared { get; private set; }

    [field: NonSerialized]
    public bool IsPlaying { get; private set; }

    [field: NonSerialized]
    public bool IsPaused { get; private set; }

    [field: NonSerialized]
    public float PlayTime { get; private set; }

    /// <summary>Below 0 until the first picture shows.</summary>
    [field: NonSerialized]
    public int Frame { get; private set; } = -1;

    /// <summary>The present picture, or none.</summary>
    internal SKBitmap? Picture => Frame < 0 || TargetCamera is { LayerMask: 0 } ? null : picture;

    public void Prepare()
    {
        if (!IsPrepared)
            preparing = true;
    }

    public void Play()
    {
        if (!IsPrepared)
        {
            playWhenPrepared = true;
            Prepare();
            return;
        }
        if (!IsPaused)
            PlayTime = 0;
        (IsPlaying, IsPaused) = (true, false);
        for (var i = 0; i < voices.Length; i++)
            if (i >= tracksOn.Count || tracksOn[i])
                Start(voices[i]);
    }

    public void Pause()
    {
        if (!IsPlaying)
            return;
        (IsPlaying, IsPaused) = (false, true);
        Silence();
    }

    public void Stop()
    {
        (IsPlaying, IsPaused, IsPrepared, preparing, playWhenPrepared) = (false, false, false, false, false);
        (PlayTime, Frame) = (0, -1);
        Silence();
    }

    /// <summary>Switches a sound track, which usually is a language.</summary>
    public void SetTrack(int index, bool on)
    {
        while (tracksOn.Count <= index)
            tracksOn.Add(true);
        tracksOn[index] = on;
        if (index >= voices.Length)
            return;
        if (!on)
            voices[index].Stop();
        else if (IsPlaying)
            Start(voices[index]);
    }

    protected internal override void OnEnable() => VideoScreen.Playing.Add(this);

    protected internal override void OnDisable()
    {
        VideoScreen.Playing.Remove(this);
        Stop();
    }

    protected internal override void OnStep()
    {
        if (preparing)
            FinishPreparing();
        else if (IsPlaying)
            Advance();
    }

    protected internal override void OnDestroy() => picture?.Dispose();

    void FinishPreparing()
    {
        preparing = false;
        if (Clip == null)
        {
            playWhenPrepared = false;
            Failed.Raise("There is no video to play.");
            return;
        }
        picture?.Dispose();
        picture = new SKBitmap(Clip.Width, Clip.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        voices = [.. Clip.Tracks.Select(MakeVoice)];
        IsPrepared = true;
        Prepared.Raise();
        if (playWhenPrepared && IsPrepared)
            Play();
        playWhenPrepared = false;
    }

    AudioSource MakeVoice(AudioClip track)
    {
        var voice = SceneObject.Add<AudioSource>();
        (voice.Clip, voice.Group) = (track, "Video");
        return voice;
    }

    void Start(AudioSource voice)
    {
        voice.Play();
        voice.PlayTime = PlayTime;
    }

    void Advance()
    {
        PlayTime += Time.RealDelta;
        if (PlayTime >= Clip!.Length)
        {
            End();
            return;
        }
        Show(Clip.FrameAt(PlayTime));
    }

    void End()
    {
        Show(Clip!.FrameCount - 1);
        if (Loop)
            PlayTime %= Math.Max(Clip.Length, 0.001f);
        else
        {
            IsPlaying = false;
            PlayTime = Clip.Length;
            Silence();
        }
        EndReached.Raise();
    }

    void Show(int frame)
    {
        if (frame == Frame)
            return;
        // Frames build on those before them, so none may be left out.
        for (var next = frame > Frame ? Frame + 1 : 0; next <= frame; next++)
        {
            if (Clip!.Decode(next, next - 1, picture!))
                continue;
            Stop();
            Failed.Raise($"The video '{Clip.Name}' is damaged at picture {next}.");
            return;
        }
        Frame = frame;
    }

    void Silence()
    {
        foreach (var voice in voices)
            if (voice != null)
                voice.Stop();
    }
}
