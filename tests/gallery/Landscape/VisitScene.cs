/*
 * Starts the game from its main menu and runs a routine that waits for the player, opens a new
 * game at the given hour, loads the level, sets the weather and puts the player in place. Derived
 * scenes hook in through Prepare, and their Check calls Arrive first.
 */
using System.Numerics;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>The running game: the player has just come to a place of a level.</summary>
public abstract class VisitScene(int hour, Vector3 place, WeatherMode weather = WeatherMode.Clear, string level = "Camp") : GalleryScene
{
    public override int PictureFrames => 260;

    protected static CharacterComponent Player => Game.World.PlayerCharacter!;

    public override void Build()
    {
        App.Current.Assets.Load<Template>("Scenes/MainMenu")!.Instantiate();
        new SceneObject("Visit").Add<Visit>().StartRoutine(Go());
    }

    /// <summary>The level stands, and the player is about to come.</summary>
    protected virtual void Prepare()
    {
    }

    /// <summary>
    /// The "Visit" object serves as the flag: Go destroys it as its last act, so once it is gone
    /// the player has been placed.
    /// </summary>
    protected void Arrive() => App.Current.RunUntil(() => App.Current.Scene.Find("Visit") == null, 20);

    IEnumerator<Wait> Go()
    {
        yield return Wait.Until(() => Game.World is { PlayerCharacter.IsInited: true });
        var world = Game.World;
        world.worldTime.SetStartWorldTime(WorldTime.ToTime(hour, WorldTime.TimeMode.Hour));
        world.HUD.ShowLoadingSplash(false, false, false, fastForward: true);
        world.NewGame(true);
        world.NextLevel(level, "EnterPoint", false, false);
        yield return Wait.Until(() => world.LevelName == level && !world.IsLevelLoading);
        yield return Wait.NextFrame;
        var environment = App.Current.Scene.FindFirst<EnvironmentLevel>()!;
        environment.weatherMode = weather;
        environment.ApplyFog(environment.EnableFog || weather != WeatherMode.Clear);
        Game.World.TutorialController.Skip(Player);
        // Runs with level and weather set but before the teleport, so whatever it changes is there
        // when the player comes.
        Prepare();
        Player.Teleport(place, true, false);
        world.Player!.CameraSnap = true;
        App.Current.Scene.Find("Visit")!.Destroy();
    }

    sealed class Visit : Component;
}
