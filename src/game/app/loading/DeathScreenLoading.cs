/*
 * Shows a still picture with a random line of text while the scene loads behind it, lets the scene
 * in and then stays on top for a few more seconds before it destroys itself.
 */
using System.Globalization;

namespace Zelk;

/// <summary>The player's last picture, on the way back to the main menu.</summary>
public sealed class DeathScreenLoading : LoadingScreen
{
    const int Texts = 5;
    const float LastSeconds = 3;

    Label infoText = null!;

    public override IEnumerator<Wait> LoadScene()
    {
        yield return Wait.NextFrame;
        var load = Begin();
        // Progress has to be watched too: with Activate off the load waits at Ready, and IsDone
        // alone might never come.
        while (!load.IsDone && load.Progress < Ready)
            yield return Wait.NextFrame;
        load.Activate = true;
        StartRoutine(DestroyLater(LastSeconds));
    }

    protected override void Prepare()
    {
        loadingFrame.Sprite = FindPicture("DeathScreen");
        infoText.Text = Localization.Localize("deathtext." + Rand.ForShow.Range(0, Texts).ToString(CultureInfo.InvariantCulture));
        loadingFrame.Enabled = infoText.Enabled = loadingText.Enabled = true;
    }
}
