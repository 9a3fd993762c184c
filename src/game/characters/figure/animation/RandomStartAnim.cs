namespace Zelk;

/// <summary>Copies of an animated thing don't move in step.</summary>
public sealed class RandomStartAnim : Component
{
    /// <summary>In seconds; clips that repeat go round until then.</summary>
    public static float RandomMaxTime { get; set; } = 100;

    protected override void OnStart()
    {
        if (Get<Animator>().Exists(out var animator))
            animator.PlaybackTime = Rand.Range(0, RandomMaxTime);
    }
}
