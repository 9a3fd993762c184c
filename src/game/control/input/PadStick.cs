using System.Numerics;
using static Zelk.InputManager;

namespace Zelk;

/// <summary>Lets the left stick of a gamepad tilt the one on the screen.</summary>
public sealed class PadStick : Component
{
    [NonSerialized]
    bool pushed;

    protected override void OnStep()
    {
        var takes = Game.World.HUD.TakesPad;
        var push = takes ? new Vector2(GetAxis(GamepadAxis.LeftStickX), GetAxis(GamepadAxis.LeftStickY)) : Vector2.Zero;
        var stick = Get<Joystick>()!;
        // Windows and talks put the stick aside. Whoever comes back from one wants to use what stands before them.
        var isBack = takes && !stick.IsActive && !Cursor.Visible && Game.World.WaitInput(false);
        if (isBack)
            stick.SetActivated(true);
        if (push == Vector2.Zero && !pushed && !isBack)
            return;
        pushed = push != Vector2.Zero;
        if (pushed)
            stick.Tilt(push);
        else
            stick.LetGo();
    }
}
