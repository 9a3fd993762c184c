using Zelk.Services;

namespace Zelk;

/// <summary>
/// What the application offers beyond the game. Rules report achievements and great moments here; a desktop keeps no list
/// of the ones and records nothing of the others.
/// </summary>
public sealed partial class GameServices : Component
{
    const string CountedKey = "AchievmenCollect";
    const int GoodQuality = 3;

    static readonly (string Item, string Achievement)[] _achievementItems = [("AmanitaEat", "KRAINA_GRZYBOW_1")];

    static readonly (string Victim, string Achievement)[] _achievementKill =
    [
        ("Karavan.Trader", "CHEEKI_BREEKI_1"), ("Karavan.Trader_2", "CHEEKI_BREEKI_1"),
        ("Karavan.Trader_3", "CHEEKI_BREEKI_1"), ("Karavan.Trader_4", "CHEEKI_BREEKI_1"),
    ];

    [field: NonSerialized]
    public FacebookService FacebookService { get; private set; } = null!;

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
        var victim = character.CharProto == null ? "" : character.CharProto.Name;
        foreach (var (name, achievement) in _achievementKill)
            if (name == victim)
                ApplyAchievement(achievement, 1);
        if (playerIsKiller)
            Game.World.notebook.AddNote("__PLAYER_IS_KILLER");
    }

    /// <summary>Where the player puts libraries.</summary>
    public List<string> GetModFolders() => [Path.Combine(Files.DataFolder, "Mods")];

    public bool IsServiceRunning() => false;

    /// <summary>Called in every frame.</summary>
    public void UpdateService()
    {
    }

    public void Shutdown()
    {
    }

    protected override void OnCreate()
    {
        // Whatever was chosen before: it costs much, and shows itself anew in the settings.
        Preferences.Set("HBAOPlus", 0);
        HBAOPlus.useHBOAPlus = false;
        var rich = Screen.Quality > GoodQuality ? 1 : 0;
        SetDefault("PostImageEffects", rich);
        SetDefault(VideoPlayerSettings.Key, 1);
        SetDefault("PostImageEffects_SSAO", rich);
        FacebookService = SceneObject.Add<FacebookService>();
        FacebookService.Init();
    }

    static void SetDefault(string key, int value)
    {
        if (!Preferences.Has(key))
            Preferences.Set(key, value);
    }
}
