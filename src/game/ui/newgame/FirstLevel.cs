namespace Zelk;

/// <summary>Where and when the story of a new character begins.</summary>
public static class FirstLevel
{
    const string Name = "Camp";
    const int Hour = 11;

    /// <summary>The camp has more people to meet than the levels that only teach.</summary>
    public static void Enter()
    {
        var world = Game.World;
        world.worldTime.SetStartWorldTime(WorldTime.ToTime(Hour, WorldTime.TimeMode.Hour));
        world.NewGame(false);
        // Saved at once: a character may have taken half an evening to make.
        world.NextLevel(Name, "EnterPoint", false, true);
        GlobalEvents.AddListener<LevelLoaded>(LookAround);
    }

    static void LookAround(LevelLoaded e)
    {
        GlobalEvents.RemoveListener<LevelLoaded>(LookAround);
        Game.World.TutorialController.HandleEvent(TutorialEvent.CutsceneFinished);
    }
}
