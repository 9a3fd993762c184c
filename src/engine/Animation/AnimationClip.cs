namespace Zelk.Engine;

/// <summary>Movements of bones over time, and the calls that go with them.</summary>
public sealed class AnimationClip : EngineObject
{
    /// <summary>Steps a second at which the bones' places are kept.</summary>
    internal const float Rate = 30;

    /// <summary>Seconds.</summary>
    public float Length { get; internal set; }

    public bool Loop { get; set; }

    /// <summary>In the order of their times.</summary>
    public ClipEvent[] Events { get; internal set; } = [];

    internal BoneTrack[] Tracks { get; set; } = [];

    internal bool ChangesValues => Array.Exists(Tracks, x => x.Value.Length > 0);

    /// <summary>
    /// Every event passed between two moments, which count rounds through the clip, once and in order.
    /// One at the first moment was passed before.
    /// </summary>
    internal void FindEvents(double from, double to, List<ClipEvent> passed)
    {
        passed.Clear();
        var last = Loop ? to : Math.Min(to, 1);
        for (var round = Math.Floor(Math.Max(from, 0)); round <= last && (Loop || round < 1); round++)
            foreach (var e in Events)
            {
                var at = round + (Length > 0 ? Math.Min(e.Time / Length, 1) : 0);
                if (at > from && at <= last)
                    passed.Add(e);
            }
    }

    internal void Sample(float time, int[] places, Span<BonePose> pose)
    {
        var at = time * Rate;
        var step = (int)at;
        for (var i = 0; i < Tracks.Length; i++)
            if ((uint)places[i] < (uint)pose.Length)
                Tracks[i].Sample(step, at - step, ref pose[places[i]]);
    }
}
