namespace Zelk;

/// <summary>Lets whoever leaves the main menu by a gamepad's own button play on with it, though the settings name keys and mouse.</summary>
sealed class PadInHand
{
    /// <summary>The gamepad led into this game, and the player could not act yet.</summary>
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

    /// <summary>In each frame in which the player may act.</summary>
    public void Follow()
    {
        // The mouse was taken up while the game was loading.
        if (isNew && !Engine.Input.ConfirmsByPad)
            Game.World.UseInputType(InputType.KeyMouse);
        isNew = false;
        if (isToldOf || PadSelection.IsUsed || !Engine.Input.Down(KeyCode.GamepadA))
            return;
        isToldOf = true;
        Game.World.Msg(true, "notification.gamepad");
    }
}
