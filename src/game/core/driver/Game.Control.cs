using Zelk.SaveLoad;

namespace Zelk;

/// <summary>Who may act, and what the keyboard, the pointer and the gamepad do to the game as a whole.</summary>
public sealed partial class Game
{
    static readonly HelpButton helpButton = new();

    /// <summary>Hints name the buttons of the gamepad that is played.</summary>
    public static bool ConsoleHelpVisible => helpButton.ShowsHints && InputManager.InputType != InputType.KeyMouse;

    /// <summary>The player may give orders now. In battle that is asked for the turn, or for looking around only.</summary>
    public bool WaitInput(bool checkPlayerTurn)
    {
        if (console.IsActive)
            return false;
        var player = PlayerCharacter;
        if (player != null)
        {
            // The farewell to a dead player is a screen of its own, which must hear the keys.
            if (player.IsDead)
                return true;
            if (checkPlayerTurn && battle.InBattle && (!battle.IsOwnTurn(player) || player.IsMoving))
                return false;
        }
        return !HUD.HasModal;
    }

    /// <summary>Menus pause the game; the clock then stands still.</summary>
    public void SetPaused(bool paused) => Time.Scale = paused ? 0 : 1;

    public void SetInputType(InputType inputType)
    {
        InputManager.SetInputType(inputType);
        FollowInputType();
    }

    /// <inheritdoc cref="InputManager.Use"/>
    internal void UseInputType(InputType inputType)
    {
        InputManager.Use(inputType);
        FollowInputType();
    }

    /// <summary>Who plays with a gamepad needs no pointer.</summary>
    public void CheckCursor() => mouseManager.SetCursorVisibility(InputManager.InputType == InputType.KeyMouse, true);

    public void ToggleConsole() => console.Toggle();

    /// <summary>Writes the game down as it is now, for whoever looks into a fault.</summary>
    public void ReportBug()
    {
        console.Toggle();
        SaveGameLogic.WriteProgress(this);
    }

    public void Exit() => Application.Quit();

    void FollowInputType()
    {
        GamepadHelp.UpdateAll();
        HUD.TutorialOverlay.Reword();
        CheckCursor();
    }
}
