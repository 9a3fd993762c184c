namespace Zelk;

/// <summary>What the player chose about how the game plays and looks; rules and screens read the live values.</summary>
public static partial class GameSettings
{
    /// <summary>By how much people move faster in battle.</summary>
    public static float BattleSpeed { get; set; } = 1;

    public static bool Blood { get; set; } = true;

    public static bool SelectionColorInvert { get; set; }

    public static bool PauseInBackground { get; set; } = true;

    /// <summary>0 (off) to 2 (most).</summary>
    public static int ReflectionMode { get; set; } = 2;

    public static bool ClearLogOnLoad { get; set; }

    public static bool MovePointAnimation { get; set; } = true;

    public static bool PlayerTab { get; set; } = true;

    public static bool SnapCameraInDialog { get; set; } = true;

    public static bool SnapCameraInBattle { get; set; } = true;

    /// <summary>Numbers rise over heads; otherwise people say what happens.</summary>
    public static bool ShowWhoopPopup { get; set; } = true;

    public static bool DisableTutorial { get; set; }

    public static bool Joystick { get; set; } = true;

    public static bool CameraJoystick { get; set; } = true;
}
