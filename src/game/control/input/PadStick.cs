using System.Numerics;
using static Zelk.InputManager;

namespace Zelk;

/// <summary>Lets the left stick of a gamepad tilt the one on the screen.</summary>
public sealed class PadStick : Component
{
    /// <summary>Whoever presses on and on through a talk shall not begin it anew.</summary>
    const double Pause = 0.8;

    [NonSerialized]
    bool pushed;

    [NonSerialized]
    double takenAt;

    protected override void OnStep()
    {
        var takes = Game.World.HUD.TakesPad;
        if (!takes)
            takenAt = Time.RealNow + Pause;
        var push = takes ? new Vector2(GetAxis(GamepadAxis.LeftStickX), GetAxis(GamepadAxis.LeftStickY)) : Vector2.Zero;
        var stick = Get<Joystick>()!;
        // Windows and talks put the stick aside. Whoever comes back from one wants to use what stands before them.
        var isBack = takes && Time.RealNow > takenAt && !stick.IsActive && !Cursor.Visible && Game.World.WaitInput(false);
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
