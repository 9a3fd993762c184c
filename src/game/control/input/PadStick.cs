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
        var push = Game.World.HUD.TakesPad ? new Vector2(GetAxis(GamepadAxis.LeftStickX), GetAxis(GamepadAxis.LeftStickY)) : Vector2.Zero;
        if (push == Vector2.Zero && !pushed)
            return;
        var stick = Get<Joystick>()!;
        pushed = push != Vector2.Zero;
        if (pushed)
            stick.Tilt(push);
        else
            stick.LetGo();
    }
}
