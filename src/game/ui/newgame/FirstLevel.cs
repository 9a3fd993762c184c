namespace Zelk;

/// <summary>Where and when the story of a new character begins.</summary>
public static class FirstLevel
{
    /// <summary>Eleven in the morning.</summary>
    public const long Begin = 11 * WorldTime.HourInMs;

    /// <summary>The cell of the world's map where the road leaves the camp.</summary>
    static readonly (int X, int Y) Gate = (21, 38);

    public static void Enter(bool skipLessons)
    {
        // Before the first lesson, which waits for the same event.
        if (skipLessons)
            GlobalEvents.AddListener<LevelLoaded>(SkipLessons);
        Prepare();
        Game.World.NewGame(skipLessons);
    }

    /// <summary>Sets the clock, and a tutorial for who has just arrived.</summary>
    public static void Prepare()
    {
        Game.World.SetWorldPos(Gate.X, Gate.Y);
        Game.World.worldTime.SetStartWorldTime(Begin);
        GlobalEvents.AddListener<LevelLoaded>(LookAround);
    }

    static void SkipLessons(LevelLoaded e)
    {
        GlobalEvents.RemoveListener<LevelLoaded>(SkipLessons);
        Game.World.TutorialController.Skip(Game.World.PlayerCharacter!);
    }

    /// <summary>The tutorial begins once the player can act, which is later where an arrival is staged.</summary>
    static void LookAround(LevelLoaded e)
    {
        GlobalEvents.RemoveListener<LevelLoaded>(LookAround);
        Game.World.notebook.BeginGame();
        // The statistics count the time on the road from here.
        Game.World.PlayerCharacter!.Character.results.AddDataMax(CharacterResults.Data.JoinTime, Game.World.worldTime.Time);
        if (!App.Current.Assets.Has($"Levels/{e.levelName}/Arrival", typeof(TextAsset)))
            Game.World.TutorialController.HandleEvent(TutorialEvent.CutsceneFinished);
        // A character may have taken half an evening to make.
        Game.World.CircleSavesController.Save();
    }
}
