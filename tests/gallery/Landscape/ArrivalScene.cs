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
        var joined = Game.World.PlayerCharacter!.Character.results.GetData(CharacterResults.Data.JoinTime);
        Assert.InRange(Game.World.worldTime.Time - joined, 0, WorldTime.MinuteInMs);
        Page.Play().Tap(KeyCode.Space).Run();
        Assert.True(App.Current.RunUntil(() => !IsStaged, 0.2), "nobody can skip it");
        Game.World.PlayScript("Levels/Camp/Arrival", App.Current.Scene.Find("Level"), false);
        Assert.True(IsStaged);
        Assert.True(App.Current.RunUntil(() => !IsStaged, 12), "it takes too long");
        Assert.True(App.Current.RunUntil(() => Game.World.HUD.TutorialOverlay.IsShown, 3), "the tutorial does not follow");
    }

    static IEnumerator<Wait> Go()
    {
        yield return Wait.Until(() => Game.World is { PlayerCharacter.IsInited: true });
        Game.World.HUD.ShowLoadingSplash(false, false, false, fastForward: true);
        FirstLevel.Enter(skipLessons: true);
    }

    sealed class Visit : Component;
}
