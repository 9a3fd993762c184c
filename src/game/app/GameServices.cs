namespace Zelk;

/// <summary>What the application offers beyond the game: achievements and highlights, none of which a desktop has.</summary>
public sealed class GameServices : Component
{
    const string CountedKey = "AchievmenCollect";

    static readonly (string Item, string Achievement)[] _achievementItems = [("AmanitaEat", "KRAINA_GRZYBOW_1")];

    /// <summary>Outlives every scene.</summary>
    public static GameServices Create()
    {
        var services = new SceneObject("GameServices").Add<GameServices>();
        App.Current.Scene.KeepAcrossScenes(services.SceneObject);
        return services;
    }

    public void ApplyAchievement(string achievement, int add)
    {
    }

    /// <summary>Counts an item that is worth an achievement, once.</summary>
    public void CheckAchievementCollectItem(Item item)
    {
        if (item.Prototype == null || item.HasKey(CountedKey))
            return;
        foreach (var (name, achievement) in _achievementItems)
        {
            if (item.Prototype.Name != name)
                continue;
            ApplyAchievement(achievement, 1);
            item.AddKey(CountedKey);
            return;
        }
    }

    /// <summary>Somebody of the party killed a character. The story remembers it of the player.</summary>
    public void CheckKillAchievement(Character character, bool playerIsKiller)
    {
        if (playerIsKiller)
            Game.World.notebook.AddNote("__PLAYER_IS_KILLER");
    }

    public void NvidiaHightlightBegin(string group, string evnt, bool show)
    {
    }

    public void NvidiaShowBar()
    {
    }

    /// <summary>Called in every frame.</summary>
    public void UpdateService()
    {
    }

    public void Shutdown()
    {
    }
}
