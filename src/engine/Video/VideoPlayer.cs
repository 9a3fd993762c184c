namespace Zelk.Engine;

/// <summary>
/// Plays a video in real time. Whoever waits for it is always told: prepared, then the end. A missing or broken
/// file fails first and is then a video that ends at once.
/// </summary>
public sealed class VideoPlayer : Component
{
    readonly List<bool> tracksOn = [];

    [NonSerialized]
    AudioSource[] voices = [];

    [NonSerialized]
    VideoPicture? picture;

    [NonSerialized]
    bool preparing;

    [NonSerialized]
    bool playWhenPrepared;

    VideoClip? clip;

    /// <summary>Another clip has to be prepared anew.</summary>
    public VideoClip? Clip
    {
        get => clip;
        set
        {
            if (ReferenceEquals(clip, value))
                return;
            clip = value;
            if (IsPrepared)
                Stop();
        }
    }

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

    /// <summary>Below 0 until the first picture shows. A prepared video that stands at 0 or more without playing is over.</summary>
    [field: NonSerialized]
    public int Frame { get; private set; } = -1;

    /// <summary>The present picture, or none.</summary>
    internal VideoPicture? Picture => Frame < 0 || (TargetCamera != null && (TargetCamera.LayerMask == 0 || !TargetCamera.IsActive)) ? null : picture;

    float Length => clip == null ? 0 : clip.Length;

    public void Prepare()
    {
        if (!IsPrepared)
            preparing = true;
    }

    /// <summary>Prepares first where that is still to be done.</summary>
    public void Play()
    {
        if (IsPlaying)
            return;
        if (!IsPrepared)
        {
            playWhenPrepared = preparing = true;
            return;
        }
        if (!IsPaused)
            PlayTime = 0;
        (IsPlaying, IsPaused) = (true, false);
        StartTracks();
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

    /// <summary>Switches a sound track, which usually is a language. Until then only the first is on.</summary>
    public void SetTrack(int index, bool on)
    {
        while (tracksOn.Count <= index)
            tracksOn.Add(tracksOn.Count == 0);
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
        (preparing, IsPrepared) = (false, true);
        foreach (var voice in voices)
            voice.Destroy();
        voices = [];
        picture?.Dispose();
        picture = null;
        if (clip == null)
            Failed.Raise("There is no video to play.");
        else
        {
            picture = clip.Open();
            voices = [.. clip.Tracks.Select(MakeVoice)];
        }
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

    void StartTracks()
    {
        for (var i = 0; i < voices.Length; i++)
            if (i < tracksOn.Count ? tracksOn[i] : i == 0)
                Start(voices[i]);
    }

    void Start(AudioSource voice)
    {
        voice.Play();
        voice.PlayTime = PlayTime;
    }

    void Advance()
    {
        PlayTime += Time.RealDelta;
        var over = PlayTime >= Length;
        if (clip != null && !Show(over ? clip.FrameCount - 1 : clip.FrameAt(PlayTime)))
        {
            Failed.Raise($"The video '{clip.Name}' is damaged after picture {Frame}.");
            End(starts: false);
        }
        else if (over)
            End(starts: Loop && Length > 0);
    }

    void End(bool starts)
    {
        Frame = Math.Max(Frame, 0);
        Silence();
        if (starts)
        {
            PlayTime %= Length;
            StartTracks();
        }
        else
            (IsPlaying, PlayTime) = (false, Length);
        EndReached.Raise();
    }

    /// <summary>False where the file is damaged.</summary>
    bool Show(int frame)
    {
        if (frame == Frame)
            return true;
        var whole = picture!.Show(frame);
        Frame = picture.Shown;
        return whole;
    }

    void Silence()
    {
        foreach (var voice in voices)
            if (voice != null)
                voice.Stop();
    }
}
