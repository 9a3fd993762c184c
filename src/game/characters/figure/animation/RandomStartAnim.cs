namespace Zelk;

/// <summary>Copies of an animated thing don't move in step.</summary>
public sealed class RandomStartAnim : Component
{
    /// <summary>In seconds; clips that repeat go round until then.</summary>
    public static float RandomMaxTime { get; set; } = 100;

    protected override void OnStart()
    {
        if (Get<Animator>() is var animator && animator != null)
            animator.PlaybackTime = Rand.Range(0, RandomMaxTime);
    }
}
