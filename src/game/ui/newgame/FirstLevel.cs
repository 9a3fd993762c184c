namespace Zelk;

/// <summary>Where and when the story of a new character begins.</summary>
public static class FirstLevel
{
    const string Name = "Camp";
    const int Hour = 11;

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
        Game.World.worldTime.SetStartWorldTime(WorldTime.ToTime(Hour, WorldTime.TimeMode.Hour));
        GlobalEvents.AddListener<LevelLoaded>(LookAround);
    }

    static void LookAround(LevelLoaded e)
    {
        GlobalEvents.RemoveListener<LevelLoaded>(LookAround);
        Game.World.TutorialController.HandleEvent(TutorialEvent.CutsceneFinished);
    }
}
