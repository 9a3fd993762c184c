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

    internal void Sample(float time, int[] places, Span<BonePose> pose)
    {
        var at = time * Rate;
        var step = (int)at;
        for (var i = 0; i < Tracks.Length; i++)
            if ((uint)places[i] < (uint)pose.Length)
                Tracks[i].Sample(step, at - step, ref pose[places[i]]);
    }
}
