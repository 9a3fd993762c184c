/*
 * Carries the settings between Preferences and the live properties: Init reads them all, and each
 * SavePrefs method writes one back. Switches are stored as 1 or 0 through Store and Stored, while
 * speed and volume are fractions. The getters for the tutorial, the joysticks and the volume read
 * Preferences, so a changed property is not seen there until it is saved. Nothing here flushes
 * Preferences; SettingForm does that after its controls have saved.
 */
namespace Zelk;

public static partial class GameSettings
{
    // The keys are those of stored files, misspelt or not.
    const string ID_BattleSpeed = "Setttings BattleSpeed";
    const string ID_Blood = "Setttings Blood";
    const string ID_SelectionColorInvert = "Selection Color Invert";
    /// <summary>
    /// What is stored here is PauseInBackground, the reverse of what the key says: 1 means that the
    /// game pauses.
    /// </summary>
    const string ID_RunInBackground = "Run in background";
    const string ID_ReflectionMode = "Reflection Mode";
    const string ID_MasterVolume = "Master Volume";
    const string ID_ClearLogOnLoad = "Clear Log On Load";
    const string ID_MovePointAnimation = "Move Point Animation";
    const string ID_PlayerTab = "Show Player Tab";
    const string ID_SnapCameraInDialog = "Snap Camera In Dialog";
    const string ID_SnapCameraInBattle = "Snap Camera In Battle";
    const string ID_ShowWhoopPopup = "Snap Whoop Popup";
    const string ID_DisableTutorial = "Disable tutorial";
    const string ID_Joystick = "Show Joystick";
    const string ID_CameraJoystick = "Show Camera Joystick";

    /// <summary>Slower than this a battle would never end.</summary>
    const float LeastBattleSpeed = 0.1f;

    /// <summary>As stored, so that a change holds from the moment the settings are saved.</summary>
    public static bool GetTutorialDisable => Preferences.GetInt(ID_DisableTutorial) == 1;

    public static bool GetJoystick => Preferences.GetInt(ID_Joystick) == 1;

    public static bool GetCameraJoystick => Preferences.GetInt(ID_CameraJoystick) == 1;

    /// <summary>
    /// With nothing stored this gives back the present volume, so that LoadPrefsMasterVolume then
    /// changes nothing.
    /// </summary>
    public static float GetMasterVolume => Preferences.GetFloat(ID_MasterVolume, Sound.Volume);

    /// <summary>Reads what the player has chosen; what was never chosen stays as it is.</summary>
    public static void Init()
    {
        LoadPrefsBattleSpeed();
        Blood = Stored(ID_Blood, Blood);
        PlayerTab = Stored(ID_PlayerTab, PlayerTab);
        SelectionColorInvert = Stored(ID_SelectionColorInvert, SelectionColorInvert);
        PauseInBackground = Stored(ID_RunInBackground, PauseInBackground);
        // Derived from the line above and so must follow it: a stored 1 makes RunsInBackground
        // false.
        Application.RunsInBackground = !PauseInBackground;
        ClearLogOnLoad = Stored(ID_ClearLogOnLoad, ClearLogOnLoad);
        // A stored 5 becomes 2 and a stored -1 becomes 0; the stored number itself stays until the
        // next save.
        ReflectionMode = Maths.Clamp(Preferences.GetInt(ID_ReflectionMode, ReflectionMode), 0, 2);
        LoadPrefsMasterVolume();
        SnapCameraInDialog = Stored(ID_SnapCameraInDialog, SnapCameraInDialog);
        SnapCameraInBattle = Stored(ID_SnapCameraInBattle, SnapCameraInBattle);
        ShowWhoopPopup = Stored(ID_ShowWhoopPopup, ShowWhoopPopup);
        MovePointAnimation = Stored(ID_MovePointAnimation, MovePointAnimation);
        DisableTutorial = Stored(ID_DisableTutorial, DisableTutorial);
        // The two joysticks do not fall back on their properties: a missing key is written as 1
        // first, and then read.
        Joystick = StoredOrShown(ID_Joystick);
        CameraJoystick = StoredOrShown(ID_CameraJoystick);
    }

    /// <summary>
    /// A stored 0.02 is raised to 0.1. The limit holds on loading only; the property and
    /// SavePrefsBattleSpeed take a value as it is.
    /// </summary>
    public static void LoadPrefsBattleSpeed() => BattleSpeed = MathF.Max(Preferences.GetFloat(ID_BattleSpeed, BattleSpeed), LeastBattleSpeed);

    public static void LoadPrefsMasterVolume() => Sound.Volume = GetMasterVolume;

    public static void SetMasterVolume(float volume)
    {
        Sound.Volume = volume;
        // Stored at once, without waiting for the screen to close, and read back from Sound so
        // that the stored value is the one in force.
        Preferences.Set(ID_MasterVolume, Sound.Volume);
    }

    public static void SavePrefsBattleSpeed() => Preferences.Set(ID_BattleSpeed, BattleSpeed);

    public static void SavePrefsBlood() => Store(ID_Blood, Blood);

    public static void SavePrefsPlayerTab() => Store(ID_PlayerTab, PlayerTab);

    public static void SavePrefsSelectionColor() => Store(ID_SelectionColorInvert, SelectionColorInvert);

    public static void SavePrefsRunInBackground()
    {
        Store(ID_RunInBackground, PauseInBackground);
        // Setting the property does not reach Application; the change takes effect here, when it
        // is saved.
        Application.RunsInBackground = !PauseInBackground;
    }

    public static void SavePrefsSnapCameraInDialog() => Store(ID_SnapCameraInDialog, SnapCameraInDialog);

    public static void SavePrefsSnapCameraInBattle() => Store(ID_SnapCameraInBattle, SnapCameraInBattle);

    public static void SavePrefsShowWhoopPopup() => Store(ID_ShowWhoopPopup, ShowWhoopPopup);

    public static void SavePrefsMovePointAnimation() => Store(ID_MovePointAnimation, MovePointAnimation);

    public static void SavePrefsClearLogOnLoad() => Store(ID_ClearLogOnLoad, ClearLogOnLoad);

    public static void SavePrefsReflectionMode() => Preferences.Set(ID_ReflectionMode, ReflectionMode);

    public static void SavePrefsJoystick() => Store(ID_Joystick, Joystick);

    public static void SavePrefsDisableTutorial() => Store(ID_DisableTutorial, DisableTutorial);

    public static void SavePrefsCameraJoystick() => Store(ID_CameraJoystick, CameraJoystick);

    static void Store(string key, bool value) => Preferences.Set(key, value ? 1 : 0);

    /// <summary>
    /// Only 1 counts as on; any other stored number reads as false.
    /// </summary>
    static bool Stored(string key, bool otherwise) => Preferences.GetInt(key, otherwise ? 1 : 0) == 1;

    /// <summary>The interface reads these where they are stored, so the first start writes them down.</summary>
    static bool StoredOrShown(string key)
    {
        // A stored 0 is a choice and is kept; the 1 is written only where the key is missing.
        if (!Preferences.Has(key))
            Preferences.Set(key, 1);
        return Preferences.GetInt(key) == 1;
    }
}
