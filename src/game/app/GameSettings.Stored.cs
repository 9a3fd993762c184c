namespace Zelk;

public static partial class GameSettings
{
    const string ID_BattleSpeed = "Setttings BattleSpeed";
    const string ID_MasterVolume = "Master Volume";
    const string ID_DisableTutorial = "Disable tutorial";
    const string ID_Joystick = "Show Joystick";
    const string ID_CameraJoystick = "Show Camera Joystick";

    /// <summary>As stored, so that a change holds from the moment the settings are saved.</summary>
    public static bool GetTutorialDisable => Preferences.GetInt(ID_DisableTutorial) == 1;

    /// <summary>Reads what the player has chosen; what was never chosen stays as it is.</summary>
    public static void Init()
    {
        BattleSpeed = Preferences.GetFloat(ID_BattleSpeed, BattleSpeed);
        Blood = Stored("Setttings Blood", Blood);
        PlayerTab = Stored("Show Player Tab", PlayerTab);
        SelectionColorInvert = Stored("Selection Color Invert", SelectionColorInvert);
        PauseInBackground = Stored("Run in background", PauseInBackground);
        Application.RunsInBackground = !PauseInBackground;
        ClearLogOnLoad = Stored("Clear Log On Load", ClearLogOnLoad);
        Sound.Volume = Preferences.GetFloat(ID_MasterVolume, Sound.Volume);
        SnapCameraInDialog = Stored("Snap Camera In Dialog", SnapCameraInDialog);
        SnapCameraInBattle = Stored("Snap Camera In Battle", SnapCameraInBattle);
        ShowWhoopPopup = Stored("Snap Whoop Popup", ShowWhoopPopup);
        MovePointAnimation = Stored("Move Point Animation", MovePointAnimation);
        DisableTutorial = Stored(ID_DisableTutorial, DisableTutorial);
        Joystick = StoredOrShown(ID_Joystick);
        CameraJoystick = StoredOrShown(ID_CameraJoystick);
    }

    static bool Stored(string key, bool otherwise) => Preferences.GetInt(key, otherwise ? 1 : 0) == 1;

    /// <summary>The interface reads these where they are stored, so the first start writes them down.</summary>
    static bool StoredOrShown(string key)
    {
        if (!Preferences.Has(key))
            Preferences.Set(key, 1);
        return Preferences.GetInt(key) == 1;
    }
}
