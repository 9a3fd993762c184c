namespace Zelk;

public sealed partial class Game
{
    const string StyleKey = "UI_Style";
    const string PhoneFolder = "Mobile/Phone";
    const string PhoneInterface = "Mobile/Phone/Game_HUD_Mobile_Phone";
    const string TabletInterface = "Mobile/Game_HUD_Mobile_v02";

    [NonSerialized]
    PlayerHUD? _hud;

    /// <summary>
    /// Loaded when the game starts, or when somebody asks before that. Whoever asks while the scene closes gets the one that
    /// is gone: a fresh one would outlive its game and lie over the next.
    /// </summary>
    public PlayerHUD HUD
    {
        get
        {
            if (_hud == null && this != null)
                LoadHUD();
            return _hud!;
        }
    }

    public GameLog GameLog => HUD.Log;

    /// <summary>Lets the player arrange the instruments of play. The main menu has none.</summary>
    public void ShowUIConfig()
    {
        if (!IsMainMenuMode && HUD.UIConfigController.Exists(out var editor))
            editor.StartEdit();
    }

    /// <summary>Players choose a style; until they do, the size of the screen decides.</summary>
    internal static bool IsInPhoneStyle => DeviceMetrics.PretendsPhone || Preferences.GetInt(StyleKey) switch
    {
        0 => DeviceMetrics.IsDevicePhone,
        1 => true,
        _ => false,
    };

    /// <summary>From now on windows are made as the style wants them.</summary>
    internal static void ChooseWindows() => App.Current.Assets.VariantFolder = IsInPhoneStyle ? PhoneFolder : "";

    /// <summary>Replaces the interface of play by a fresh one.</summary>
    public void LoadHUD()
    {
        ChooseWindows();
        if (_hud != null)
            _hud.SceneObject.DestroyNow();
        var template = ResourceManager.Load<Template>(IsInPhoneStyle ? PhoneInterface : TabletInterface, ResourceManager.EXT_TEMPLATE);
        _hud = (template == null ? new SceneObject("HUD", SceneObject) : template.Instantiate(SceneObject)).GetOrAdd<PlayerHUD>();
    }

    /// <summary>The choice holds for the next interface that is loaded.</summary>
    public static void LoadHUDWithValue(int value) => Preferences.Set(StyleKey, value);
}
