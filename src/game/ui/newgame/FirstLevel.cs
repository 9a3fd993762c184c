namespace Zelk;

/// <summary>Where and when the story of a new character begins.</summary>
public static class FirstLevel
{
    const string Name = "Camp";

    /// <summary>Eleven in the morning.</summary>
    public const long Begin = 11 * WorldTime.HourInMs;

    /// <summary>The cell of the world's map where the road leaves the camp.</summary>
    static readonly (int X, int Y) Gate = (21, 38);

    /// <summary>The camp has more people to meet than the levels that only teach.</summary>
    public static void Enter()
    {
        Prepare();
        Game.World.NewGame(false);
        // Saved at once: a character may have taken half an evening to make.
        Game.World.NextLevel(Name, "EnterPoint", false, true);
    }

    /// <summary>Sets the clock, and a tutorial for who has just arrived.</summary>
    public static void Prepare()
    {
        Game.World.SetWorldPos(Gate.X, Gate.Y);
        Game.World.worldTime.SetStartWorldTime(Begin);
        GlobalEvents.AddListener<LevelLoaded>(LookAround);
    }

    /// <summary>Some levels stage who arrives there first. The tutorial begins once the player can act.</summary>
    static void LookAround(LevelLoaded e)
    {
        GlobalEvents.RemoveListener<LevelLoaded>(LookAround);
        // The statistics count the time on the road from here.
        Game.World.PlayerCharacter!.Character.results.AddDataMax(CharacterResults.Data.JoinTime, Game.World.worldTime.Time);
        var arrival = $"Levels/{e.levelName}/Arrival";
        if (App.Current.Assets.Has(arrival, typeof(TextAsset)))
            Game.World.PlayScript(arrival, App.Current.Scene.Find("Level"), false);
        else
            Game.World.TutorialController.HandleEvent(TutorialEvent.CutsceneFinished);
    }
}
