/*
 * Goes from the main menu through the first level into the camp and checks that the newcomer's
 * reception is staged, can be skipped and leads to a talk and an active quest. Go runs as a
 * routine beside the game and waits before each step for the state that step needs.
 */
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>The camp receives a new character, unless the player is in a hurry.</summary>
public sealed class ArrivalScene : GalleryScene
{
    public override int PictureFrames => 330;

    static bool IsStaged => Game.World is { LevelName: "Camp" } world && world.HUD.HasWaitState && world.cameraControl!.cinematicMode;

    public override void Build()
    {
        App.Current.Assets.Load<Template>("Scenes/MainMenu")!.Instantiate();
        new SceneObject("Visit").Add<Visit>().StartRoutine(Go());
    }

    public override void Check()
    {
        Assert.True(App.Current.RunUntil(() => IsStaged, 20), "nobody is received");
        Page.Play().Tap(KeyCode.Space).Run();
        // A limit this short shows that the key ended the staging, not that it ran out.
        Assert.True(App.Current.RunUntil(() => !IsStaged, 0.2), "nobody can skip it");
        Assert.True(App.Current.RunUntil(() => Game.World.HUD.Dialog.mInDialog, 5), "nobody speaks to the newcomer");
        Assert.Equal(Quest.Status.Active, Game.World.quest.GetStatus("count"));
    }

    static IEnumerator<Wait> Go()
    {
        yield return Wait.Until(() => Game.World is { PlayerCharacter.IsInited: true });
        Game.World.HUD.ShowLoadingSplash(false, false, false, fastForward: true);
        FirstLevel.Enter(skipLessons: true);
        // The next change of level waits until this one has finished loading.
        yield return Wait.Until(() => Game.World is { LevelName: "Beginning", IsLevelLoading: false });
        Game.World.HUD.ShowLoadingSplash(false, false, false, fastForward: true);
        Game.World.NextLevel("Camp", "FromStreet", true, false);
    }

    /// <summary>
    /// Empty, as it only carries the routine.
    /// </summary>
    sealed class Visit : Component;
}
