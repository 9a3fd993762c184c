/*
 * Shows a random picture while the scene loads, holds it for one more second, then lets the scene
 * in and fades out over it before destroying itself.
 */
using System.Globalization;

namespace Zelk;

/// <summary>A picture of the world, until there is the world itself.</summary>
public sealed class MainMenuLoading : LoadingScreen
{
    const int MaxLoadingCount = 14;
    const float FadeSeconds = 1;

    /// <summary>
    /// The number is written with the invariant culture because it becomes part of an asset name.
    /// </summary>
    public static Sprite? GetRandomLoadingFrame() =>
        FindPicture("loading_" + Rand.ForShow.Range(0, MaxLoadingCount).ToString(CultureInfo.InvariantCulture));

    public override IEnumerator<Wait> LoadScene()
    {
        yield return Wait.NextFrame;
        var load = Begin();
        while (!load.IsDone && load.Progress < Ready)
            yield return Wait.NextFrame;
        yield return Wait.Seconds(1);
        load.Activate = true;
        loadingFrame.AlphaTo(0, FadeSeconds);
        loadingText.AlphaTo(0, FadeSeconds);
        // Waits as long as the fades last, so a longer fade must go through FadeSeconds or it is
        // cut off.
        StartRoutine(DestroyLater(FadeSeconds));
    }

    protected override void Prepare() => loadingFrame.Sprite = GetRandomLoadingFrame();
}
