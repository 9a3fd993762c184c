using System.Numerics;
using Zelk.SaveLoad;

namespace Zelk;

/// <summary>
/// The driver of a running game: it owns the state of the world that is no scene object, and steps it every frame.
/// Each load of the main scene has one of its own, reached through <see cref="World"/>.
/// </summary>
[RunOrder(-1000)]
public sealed partial class Game : Component
{
    const string MainScene = "MainMenu";

    public readonly Analytics analytics = new();
    public readonly SlotSelectionManager slotSelector = new();
    public readonly MouseInputManager mouseManager = new();
    public readonly Notebook notebook = new();
    public readonly Quest quest = new();
    public readonly WorldMap map = new();
    public readonly Relationship relationship = new();
    public readonly WorldTime worldTime = new();
    public readonly Console console = new();
    public readonly Battle battle = new();
    public readonly GameEvents gameEvents = new();
    public readonly ExperienceDataHolder experienceDataHolder = new();

    /// <summary>Every behaviour of the loaded scenes; characters are found here.</summary>
    public readonly ObservableSet<BehaviorComponent> Behaviors = [];

    public readonly EntityHolder Entities = new();
    public readonly ObservableIntProperty freePerkPoints = new(FirstPerkPoints);

    /// <summary>What counts as money.</summary>
    public ItemProto? m_MoneyProto;

    /// <summary>Free points that old saves kept in their header, until the player's statistics take them.</summary>
    [NonSerialized]
    public int _071_FIX_freeSkillPonts;

    [NonSerialized]
    public int _071_FIX_freeStatPonts;

    /// <summary>None until the first frame, empty while a save is loaded.</summary>
    [NonSerialized]
    public string? mLevelName;

    /// <summary>Where the party stands on the map of the world.</summary>
    [NonSerialized]
    public Vector2 m_WorldPos;

    [NonSerialized]
    GameDifficult _gameDifficult = GameDifficult.Normal;

    public Game()
    {
        ScriptRunner = new ScriptRunner(this);
        PartyVehicle = new PartyVehicle(this);
        LevelChange = new LevelChange(this);
    }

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

    internal PadInHand PadInHand { get; } = new();

    /// <summary>The controller of the player's character; none until that character starts.</summary>
    public PlayerControl? Player
    {
        get => PlayerObservable.Value;
        set => PlayerObservable.Set(value);
    }

    public CharacterComponent? PlayerCharacter => Player?.CharacterComponent;

    public string? LevelName => mLevelName;

    /// <summary>None until the camera of the game starts.</summary>
    [field: NonSerialized]
    public CameraControl? cameraControl { get; set; }

    public Weather Weather { get; set; } = null!;

    /// <summary>What one walks on in this level, where nothing else lies on it.</summary>
    [field: NonSerialized]
    public CreatureProto.SoundsData.GroundType GroundType { get; set; }

    public CircleSavesController CircleSavesController { get; set; } = null!;

    /// <summary>Where the main menu puts what it does not show now.</summary>
    [field: NonSerialized]
    public SceneObject? MainMenuStorage { get; set; }

    /// <summary>What the last meeting on the way was about.</summary>
    [field: NonSerialized]
    public string LastEncounterType { get; set; } = "Hunt";

    /// <summary>Counts from 0.</summary>
    [field: NonSerialized]
    public int PlayerAva { get; set; }

    [field: NonSerialized]
    public string PlayerName { get; set; } = "";

    [field: NonSerialized]
    public string PlayerBiography { get; set; } = "";

    public GameDifficult GetGameDifficult => _gameDifficult;

    public void SetGameDifficult(GameDifficult value) => _gameDifficult = value;

    public void UpdateTimers() => worldTime.UpdateTimers();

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
        SceneObject.GetOrAdd<InstrumentGlow>();
        // Clicks on things in the world are read by the game itself.
        foreach (var camera in App.Current.Scene.FindAll<Camera>(inactiveToo: true))
            camera.EventMask = 0;
        TutorialController.Init();
    }

    protected override void OnStart()
    {
        SetUpLanguage();
        InputManager.Init();
        CheckCursor();
        GameSettings.Init();
        if (_hud == null)
            LoadHUD();
        LoadGameLogic.PrepareLoadGame("");
        Weather.UpdateTime(worldTime.InDayTime);
        relationship.Reset();
        SetPlayerNameBiography();
        battle.StopSoundBattle();
        Fog.Reset();
        GlobalEvents.PerformEvent(new GameStart());
    }

    protected override void OnStep()
    {
        mouseManager.Update();
        helpButton.Check();
        mLevelName ??= MainScene;
        var day = Weather.IsDay;
        Weather.UpdateTime(worldTime.InDayTime);
        if (day != Weather.IsDay)
            gameEvents.DoChangeDaytime();
        LevelChange.Update();
        if (PlayerCharacter != null)
        {
            worldTime.UpdateTimers();
            ScriptRunner.Update();
            if (!IsLevelLoading)
                battle.Update();
        }
        Services.UpdateService();
    }

    protected override void OnFocus(bool focused)
    {
        if (!focused)
            return;
        if (Screen.FullScreen)
            Cursor.Lock = CursorLock.Confined;
        mouseManager.OnFocus();
    }

    /// <summary>Also when the window is closed in the middle of a game.</summary>
    protected override void OnQuit()
    {
        if (_hud != null)
            _hud.TrySaveOnlyLife();
        Services.Shutdown();
    }
}
