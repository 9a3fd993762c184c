using System.Numerics;

namespace Zelk;

/// <summary>
/// The driver of a running game: it owns the state of the world that is no scene object, and steps it every frame.
/// Each load of the main scene has one of its own, reached through <see cref="World"/>.
/// </summary>
[RunOrder(-1000)]
public sealed partial class Game : Component
{
    const string Interface = "Mobile/Game_HUD_Mobile_v02";

    public readonly Analytics analytics = new();
    public readonly Notebook notebook = new();
    public readonly Quest quest = new();
    public readonly Relationship relationship = new();
    public readonly WorldTime worldTime = new();
    public readonly Battle battle = new();
    public readonly GameEvents gameEvents = new();
    public readonly ExperienceDataHolder experienceDataHolder = new();

    /// <summary>Every behaviour of the loaded scenes; characters are found here.</summary>
    public readonly ObservableSet<BehaviorComponent> Behaviors = [];

    public readonly EntityHolder Entities = new();
    public readonly ObservableIntProperty freePerkPoints = new(2);

    /// <summary>Whoever holds a time scroll up may change its length, and veto what waiting does.</summary>
    public readonly List<OnScrollTime> onScrollTime = [];

    /// <summary>What counts as money.</summary>
    public ItemProto? m_MoneyProto;

    /// <summary>Free points that old saves kept in their header, until the player's statistics take them.</summary>
    [NonSerialized]
    public int _071_FIX_freeSkillPonts;

    [NonSerialized]
    public int _071_FIX_freeStatPonts;

    [NonSerialized]
    public string? mLevelName;

    [NonSerialized]
    public Vector2 m_WorldPos;

    [NonSerialized]
    GameDifficult _gameDifficult = GameDifficult.Normal;

    [NonSerialized]
    PlayerHUD? _hud;

    public delegate bool OnScrollTime(ref long time);

    public enum GameDifficult
    {
        Casual,
        Normal,
        Expert,
        NoUse,
        Survive,
    }

    /// <summary>None before the first main scene; afterwards the latest one.</summary>
    public static Game World { get; private set; } = null!;

    public ObservableProperty<PlayerControl?> PlayerObservable { get; } = new(null);

    [field: NonSerialized]
    public GameServices Services { get; private set; } = null!;

    public TutorialController TutorialController { get; } = new();

    /// <summary>The controller of the player's character; none until that character starts.</summary>
    public PlayerControl? Player
    {
        get => PlayerObservable.Value;
        set => PlayerObservable.Set(value);
    }

    public CharacterComponent? PlayerCharacter => Player?.CharacterComponent;

    public PlayerHUD HUD => _hud!;

    /// <summary>None until the camera of the game starts.</summary>
    [field: NonSerialized]
    public CameraControl? cameraControl { get; set; }

    public Weather Weather { get; set; } = null!;

    /// <summary>What one walks on in this level, where nothing else lies on it.</summary>
    [field: NonSerialized]
    public CreatureProto.SoundsData.GroundType GroundType { get; set; }

    public CircleSavesController CircleSavesController { get; set; } = null!;

    [field: NonSerialized]
    public string PlayerName { get; set; } = "";

    [field: NonSerialized]
    public string PlayerBiography { get; set; } = "";

    public GameDifficult GetGameDifficult => _gameDifficult;

    public void SetGameDifficult(GameDifficult value) => _gameDifficult = value;

    /// <summary>Before all other objects of the scene, which register here when they are enabled.</summary>
    protected override void OnCreate()
    {
        World = this;
        var services = App.Current.Scene.FindFirst<GameServices>(inactiveToo: true);
        Services = services == null ? GameServices.Create() : services;
        if (Weather == null)
            Weather = SceneObject.GetOrAdd<Weather>();
        if (CircleSavesController == null)
            CircleSavesController = SceneObject.GetOrAdd<CircleSavesController>();
        LoadHUD();
    }

    protected override void OnStart()
    {
        Weather.UpdateTime(worldTime.InDayTime);
        relationship.Reset();
        SetUpLanguage();
        SetPlayerNameBiography();
        GlobalEvents.PerformEvent(new GameStart());
    }

    protected override void OnStep()
    {
        mLevelName ??= "MainMenu";
        var day = Weather.IsDay;
        Weather.UpdateTime(worldTime.InDayTime);
        if (day != Weather.IsDay)
            gameEvents.DoChangeDaytime();
        if (PlayerCharacter == null)
            return;
        worldTime.UpdateTimers();
        battle.Update();
    }

    /// <summary>Replaces the interface of play by a fresh one.</summary>
    public void LoadHUD()
    {
        if (_hud != null)
            _hud.SceneObject.DestroyNow();
        var template = ResourceManager.Load<Template>(Interface, ResourceManager.EXT_TEMPLATE);
        _hud = (template == null ? new SceneObject("HUD", SceneObject) : template.Instantiate(SceneObject)).GetOrAdd<PlayerHUD>();
    }

    public void SetPlayerNameBiography()
    {
        PlayerName = Localization.Localize("character.player.short");
        PlayerBiography = Localization.Localize("character.player.full");
    }

    /// <summary>Menus pause the game; the clock then stands still.</summary>
    public void SetPaused(bool paused) => Time.Scale = paused ? 0 : 1;
}
