namespace Zelk;

/// <summary>Lets whoever leaves the main menu by a gamepad's own button play on with it, though the settings name keys and mouse.</summary>
sealed class PadInHand
{
    /// <summary>The gamepad led into this game, and nobody has played it there yet.</summary>
    bool isNew;

    bool isToldOf;

    /// <summary>The game begins to take the main menu's place.</summary>
    public void Leave()
    {
        if (PadSelection.IsUsed || !Engine.Input.ConfirmsByPad)
            return;
        isNew = true;
        Game.World.UseInputType(InputManager.LastPad);
    }

    /// <summary>In each frame of the game, also while a lesson is given.</summary>
    public void Follow()
    {
        // The mouse was taken up meanwhile.
        if (isNew && !Engine.Input.ConfirmsByPad)
        {
            isNew = false;
            Game.World.UseInputType(InputType.KeyMouse);
        }
        if (Game.World.Player is not { LockInput: false } || !Game.World.WaitInput(false))
            return;
        var confirms = Engine.Input.Down(KeyCode.GamepadA);
        isNew &= !confirms && !PadSelection.IsMoving;
        if (isToldOf || PadSelection.IsUsed || !confirms)
            return;
        isToldOf = true;
        Game.World.Msg(true, "notification.gamepad");
    }
}
