/*
 * Loads the main menu and lets a coroutine on the Visit object enter the first level once the
 * player character is inited. Check waits until the opening look is staged, sees that it lasts 200
 * frames with no lesson over it, and then that it ends. The derived scene only turns SkipLessons
 * on, which goes to FirstLevel.Enter and also reverses what Check expects of the tutorial.
 */
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>What a new game begins with: a look around the drill yard, and after it the first lesson.</summary>
public class FirstLookScene : GalleryScene
{
    public override int PictureFrames => 240;

    protected virtual bool SkipLessons => false;

    static bool IsStaged => Game.World is { IsLevelLoading: false, HUD: { HasWaitLoading: false, HasWaitState: true } } world && world.cameraControl!.cinematicMode;

    public override void Build()
    {
        App.Current.Assets.Load<Template>("Scenes/MainMenu")!.Instantiate();
        new SceneObject("Visit").Add<Visit>().StartRoutine(Go());
    }

    public override void Check()
    {
        Assert.True(App.Current.RunUntil(() => IsStaged, 20), "nobody looks around");
        var tutorial = Game.World.HUD.TutorialOverlay;
        App.Current.RunFrames(200);
        Assert.True(IsStaged && !tutorial.IsActive, "it is over in less than four seconds, or a lesson lies over it");
        Assert.True(App.Current.RunUntil(() => !IsStaged, 2), "it has no end");
        // With SkipLessons on, the wait has to run out: RunUntil must return false, so a lesson
        // that still shows up fails the check.
        Assert.Equal(!SkipLessons, App.Current.RunUntil(() => tutorial.IsActive, 1));
    }

    IEnumerator<Wait> Go()
    {
        yield return Wait.Until(() => Game.World is { PlayerCharacter.IsInited: true });
        Game.World.HUD.ShowLoadingSplash(false, false, false, fastForward: true);
        FirstLevel.Enter(SkipLessons);
        App.Current.Scene.Find("Visit")!.Destroy();
    }

    sealed class Visit : Component;
}

/// <summary>The same on the road, for whoever needs no lessons.</summary>
public sealed class FirstRoadScene : FirstLookScene
{
    protected override bool SkipLessons => true;
}
