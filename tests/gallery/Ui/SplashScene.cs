/*
 * Two gallery scenes that put a wait state over the play screen and check how it looks and ends.
 * Build starts a coroutine that waits 0.1 seconds, sets the language and then raises the state on
 * the HUD. Check runs frames to let the coroutine get that far before it looks, so the waits in
 * one and the frame counts in the other belong together.
 */
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>A painting covers the screen while a level loads, and fades once there is something to see.</summary>
public sealed class SplashScene() : CampView(12, interfaceToo: true)
{
    public override int PictureFrames => 30;

    static PlayerHUD Hud => Game.World.HUD;

    public override void Build()
    {
        base.Build();
        Game.World.StartRoutine(Load());
    }

    public override void Check()
    {
        App.Current.RunFrames(60);
        Assert.True(Hud.HasWaitLoading && Hud.HasModal);
        Assert.True(App.Current.RunUntil(() => !Hud.HasWaitState, 8));
        Assert.False(Hud.HasModal);
        Assert.Equal("You remember where you were.", Hud.Log.Lines[^1]);
    }

    static IEnumerator<Wait> Load()
    {
        yield return Wait.Seconds(0.1f);
        Localization.Setup("en", true);
        Hud.ShowLoadingSplash(true, false, false, false);
        yield return Wait.Seconds(2);
        // Releases the splash. The two seconds before it keep the splash up past the 60 frames
        // after which Check expects it.
        Hud.GetLoadingWaitState!.SetShouldUpdate(true);
    }
}

/// <summary>The player's last picture, with a word to take along.</summary>
public sealed class DeathScene : GalleryScene
{
    public override void Build() => App.Current.Assets.Load<Template>("Game")!.Instantiate().Get<Game>()!.StartRoutine(Die());

    public override void Check()
    {
        App.Current.RunFrames(30);
        Assert.True(Game.World.HUD.HasWaitState);
        // A label still holding its text key would contain this word.
        Assert.DoesNotContain("deathtext", App.Current.Scene.Find("Game/HUD/Loading/Splash/Center")!.Get<Label>()!.Text);
    }

    static IEnumerator<Wait> Die()
    {
        yield return Wait.Seconds(0.1f);
        Localization.Setup("en", true);
        Game.World.HUD.SetWaitState(new PlayerHUD.ShowDeathWaitState());
    }
}
