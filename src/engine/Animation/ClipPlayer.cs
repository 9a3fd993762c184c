namespace Zelk.Engine;

/// <summary>
/// Plays single clips on simple things: doors, lids, props. A negative speed plays backwards, and then calls no events.
/// </summary>
public sealed class ClipPlayer : Component
{
    readonly Dictionary<string, Playing> played = [];
    readonly List<ClipEvent> passed = [];

    [NonSerialized]
    BonePose[] pose = [];

    [NonSerialized]
    Rig? rig;

    [NonSerialized]
    Playing? now;

    /// <summary>By the names that the game asks for, such as "Open".</summary>
    public Dictionary<string, AnimationClip?> Clips { get; set; } = [];

    public string PlayOnStart { get; set; } = "";

    public bool IsPlaying => now is not null;

    public bool Has(string clip) => Clips.GetValueOrDefault(clip) != null;

    public float LengthOf(string clip) => Clips.GetValueOrDefault(clip) is { } found ? found.Length : 0;

    public void SetSpeed(string clip, float speed) => Of(clip).Speed = speed;

    public void SetTime(string clip, float seconds) => Of(clip).Time = seconds;

    public float TimeOf(string clip) => Of(clip).Time;

    /// <summary>Plays from where the clip's time stands, or from the start when it is over.</summary>
    public void Play(string clip)
    {
        if (!Has(clip))
            return;
        now = Of(clip);
        var length = LengthOf(clip);
        if (now.Speed >= 0 ? now.Time >= length : now.Time <= 0)
            now.Time = now.Speed >= 0 ? 0 : length;
    }

    public void Stop() => now = null;

    /// <summary>Shows the clip's last pose at once, as after loading a game.</summary>
    public void JumpToEnd(string clip)
    {
        if (!Has(clip))
            return;
        now = null;
        Of(clip).Time = LengthOf(clip);
        Show(clip);
    }

    /// <summary>Shows the clip at its present time.</summary>
    public void Show(string clip)
    {
        if (Clips.GetValueOrDefault(clip) is not { } found)
            return;
        rig ??= new Rig(SceneObject);
        var places = rig.PlacesOf(found);
        if (pose.Length != rig.Rest.Length)
            pose = new BonePose[rig.Rest.Length];
        rig.Rest.CopyTo(pose, 0);
        found.Sample(Math.Clamp(Of(clip).Time, 0, found.Length), places, pose);
        rig.Apply(pose);
    }

    protected internal override void OnStart()
    {
        if (PlayOnStart.Length > 0)
            Play(PlayOnStart);
    }

    protected internal override void OnStep()
    {
        if (now is not { } playing || Time.Delta <= 0)
            return;
        if (Clips.GetValueOrDefault(playing.Clip) is not { Length: > 0 } clip)
        {
            now = null;
            return;
        }
        var from = playing.Time;
        playing.Time += Time.Delta * playing.Speed;
        // The very first moment counts as passed.
        clip.FindEvents(from == 0 ? -1e-9 : from / clip.Length, playing.Time / clip.Length, passed);
        var over = playing.Time < 0 || playing.Time > clip.Length;
        if (over && clip.Loop)
            playing.Time = Maths.Repeat(playing.Time, clip.Length);
        else if (over)
        {
            playing.Time = Math.Clamp(playing.Time, 0, clip.Length);
            now = null;
        }
        Show(playing.Clip);
        foreach (var e in passed)
            ClipCalls.Raise(SceneObject, e);
    }

    Playing Of(string clip)
    {
        if (!played.TryGetValue(clip, out var found))
            played[clip] = found = new Playing(clip);
        return found;
    }

    sealed class Playing(string clip)
    {
        public string Clip { get; } = clip;

        public float Speed { get; set; } = 1;

        public float Time { get; set; }
    }
}
