namespace Zelk;

/// <summary>
/// The main menu, over a game that nobody plays yet. It sits on what the driver takes for the level, so it goes with the
/// first real one.
/// </summary>
public sealed class MainMenu : NewGameMenu
{
    const string CreditsKey = "SHOW_CREDITS";
    const string FailedLoadKey = "LOAD_FAILED";
    const string PhoneCanvas = "Mobile/Phone/UI/MainMenuCanvasPhone";
    const string TabletCanvas = "Mobile/MainMenuCanvas";

    /// <summary>Holds the canvas.</summary>
    SceneObject _levelNode = null!;

    [NonSerialized]
    SceneObject? _canvas;

    [NonSerialized]
    SceneObject? _credits;

    [NonSerialized]
    SceneObject? _hud;

    [NonSerialized]
    Routine? arrival;

    /// <summary>Once the menu is there.</summary>
    public static void TellOfFailedLoad() => Preferences.Set(FailedLoadKey, 1);

    /// <summary>Replaces the canvas by a fresh one, in the style that is chosen now.</summary>
    public void LoadHud()
    {
        if (_canvas != null)
            _canvas.Destroy();
        (_canvas, _credits, _hud) = (null, null, null);
        Game.ChooseWindows();
        var template = ResourceManager.Load<Template>(Game.IsInPhoneStyle ? PhoneCanvas : TabletCanvas, ResourceManager.EXT_TEMPLATE);
        if (template == null)
            return;
        _canvas = Game.World.MainMenuStorage = template.Instantiate(_levelNode);
        var screen = _canvas.GetInChildren<MainMenuScreen>(inactiveToo: true);
        if (screen == null)
            return;
        (_credits, _hud) = (screen.Credits, screen.Hud);
        arrival?.Stop();
        arrival = StartRoutine(SlideIn());
    }

    protected override void OnCreate() => Online.FetchSettings(ApplyRemoteSettings);

    protected override void OnStart()
    {
        if (FreshStart.IsAsked)
        {
            StartRoutine(BeginAgain());
            return;
        }
        LoadHud();
        if (Preferences.GetInt(FailedLoadKey) == 1)
        {
            Preferences.Delete(FailedLoadKey);
            Game.World.HUD.InfoMessage.Show(InfoMessage.MessageType.Warn, "", Localization.Localize("notification.load_failed"), null);
        }
        if (Preferences.GetInt(CreditsKey) != 1 || _credits == null)
            return;
        Preferences.Delete(CreditsKey);
        _credits.SetActive(true);
    }

    protected override void OnStep()
    {
        // Without one the menu would look dead. It may only be asleep, so the choice stays stored.
        if (PadSelection.IsUsed && !Engine.Input.HasGamepad)
            Game.World.UseInputType(InputType.KeyMouse);
        if (Game.World.Player is not { } player)
            return;
        ShowPlay(false);
        player.LockInput = true;
    }

    protected override void OnDisable()
    {
        var world = Game.World;
        // With the whole scene the game goes too.
        if (world == null)
            return;
        world.MainMenuStorage = null;
        world.PadInHand.Leave();
        if (world.Player is { } player)
            player.LockInput = false;
        ShowPlay(true);
    }

    static void ApplyRemoteSettings(SettingsOrigin response)
    {
        var found = response switch
        {
            SettingsOrigin.Defaults => "No settings loaded this session; using default values.",
            SettingsOrigin.Cache => "No settings loaded this session; using cached values from a previous session.",
            SettingsOrigin.Server => "New settings loaded this session; update values accordingly.",
            _ => "",
        };
        if (found.Length > 0)
            Log.Detail(found);
    }

    /// <summary>The interface of play, and the camera of a player who listens and looks around.</summary>
    static void ShowPlay(bool shown)
    {
        var world = Game.World;
        world.HUD.SetBehindMenu(!shown);
        var camera = world.cameraControl;
        if (camera == null)
            return;
        camera.MainMenuMode = !shown;
        if (camera.GetAudioListener().Exists(out var ear))
            ear.Enabled = shown;
    }

    static IEnumerator<Wait> BeginAgain()
    {
        Game.World.HUD.ShowLoadingSplash(false, false, false, fastForward: true);
        yield return Wait.Until(static () => Game.World.PlayerCharacter.Exists(out var player) && player.IsInited);
        FreshStart.Begin();
    }

    /// <summary>First one sees where one is.</summary>
    IEnumerator<Wait> SlideIn()
    {
        yield return Wait.Seconds(1);
        if (_hud == null)
            yield break;
        _hud.SetActive(true);
        if (_hud.Get<SlidingPanelHUD>().Exists(out var panel))
            panel.Show();
    }
}
