/*
 * Reads mouse, keys and gamepad into the targets mouseX, mouseY and desiredDistance, and pans the
 * pivot. FollowAndLook calls GetInput after Follow and before FindDesiredPosition, which places
 * the camera by the smoothed mouseXSmooth and mouseYSmooth. GetInputMobile comes first and smooths
 * the yaw, in an isometric view around quarter turns; GetInputDesktop then changes, limits and
 * settles the targets. Both stop early while a window takes the input.
 */
using System.Numerics;
using Zelk.UI.Utils;
using static Zelk.Engine.Input;
using static Zelk.InputManager;
using Action = Zelk.InputManager.Action;

namespace Zelk;

public sealed partial class CameraControl
{
    const float KeyAmount = 20;
    const float WorldViewRange = 1.25f;

    /// <summary>Degrees beyond the quarter turn.</summary>
    const float IsometricYaw = ISOMETRIC_POSITION_Y / 2;

    /// <summary>A second, however many frames it has.</summary>
    const float StickSteps = 60;

    [NonSerialized]
    bool _hasFocus = true;

    /// <summary>A key that moves the camera is held.</summary>
    [NonSerialized]
    bool _pressedAWSD;

    /// <summary>Seconds before an isometric view squares its yaw again.</summary>
    [NonSerialized]
    float _freezeToClosePosition;

    /// <summary>Something on the screen may be turning the camera right now.</summary>
    public bool IsPossibleInRotation =>
        Touches.Count > 1 || (Game.World.HUD.CameraJoystick.Exists(out var stick) && stick.HaveActivity);

    /// <summary>A window as large as the screen has wheel and buttons for itself.</summary>
    static bool IsInputTaken => Game.World.HUD.HasUIModal || Game.World.HUD.GetCanvasesStackedSwitcher.Top() == CanvasesSwitcher.CanvasKind.UI || Game.World.HUD.TutorialOverlay.IsShown || Game.World.console.IsActive;

    static bool IsFast => Held(KeyCode.LeftShift);

    /// <summary>The largest quarter turn not above an angle.</summary>
    public static float ClosestToIsometricPosition(float target) => MathF.Floor(target / 90) * 90;

    /// <summary>Wraps an angle into a full turn first.</summary>
    public static float ClampAngle(float angle, float min, float max) => Maths.Clamp(angle + (MathF.Ceiling(angle / -360) * 360), min, max);

    public void GetInput()
    {
        GetInputMobile();
        GetInputDesktop();
    }

    /// <summary>How far the mouse is beyond a margin along the screen's edge.</summary>
    public Vector2 MouseScreenEdge(int margin)
    {
        if (!_hasFocus || !Screen.FullScreen)
            return Vector2.Zero;
        var half = Screen.Size / 2;
        var from = Vector2.Clamp(Pointer - half, -half, half);
        var beyond = new Vector2(Beyond(from.X, half.X - margin), Beyond(from.Y, half.Y - margin));
        // Touching the edge stops the following, and a later frame away from the edge doesn't
        // resume it.
        _trackingDelay |= beyond != Vector2.Zero;
        return beyond;
    }

    void GetInputMobile()
    {
        // Stands before the check for windows, so the world view keeps its yaw of 0 even while one
        // is open.
        if (_worldViewMode)
            SetOrientX(0);
        if (IsInputTaken)
            return;
        ClampDistance();
        var yaw = mouseX;
        if (isometric)
        {
            // Snaps to the nearest quarter only while nothing on the screen may be turning the
            // camera, or a slow turn would be undone each frame.
            if (!IsPossibleInRotation)
                mouseX = MathF.Round(mouseX / 90) * 90;
            var corner = ClosestToIsometricPosition(mouseX);
            // Easing makes the view cling to the quarters: mouseX 112.5 is a quarter of the way
            // from 90, eased to 0.125, which gives 101.25 plus IsometricYaw.
            yaw = corner + (Easing.InOutQuad((mouseX - corner) / 90) * 90) + IsometricYaw;
        }
        mouseXSmooth = Maths.Damp(mouseXSmooth, yaw, ref mouseXVel, mouseSmoothingFactor, Time.Delta);
    }

    void GetInputDesktop()
    {
        if (_worldViewMode)
            SetOrientX(0);
        if (IsInputTaken)
            return;
        if (Held(KeyCode.MouseRight) && !_worldViewMode)
            TurnByMouse();
        var (forward, sideways) = ReadMoveKeys();
        desiredDistance += ((GetKey(Action.Camera_F) ? KeyAmount : 0) - (GetKey(Action.Camera_V) ? KeyAmount : 0)) * Time.Delta;
        if (!_worldViewMode)
        {
            // At 60 frames a second this is just mouseSpeed; at 30 it is twice that per frame, so
            // the turn per second stays the same.
            var turn = mouseSpeed * StickSteps * Time.Delta;
            mouseX += GetAxis(GamepadAxis.RightStickX) * turn;
            // It scrolls the messages while they are open.
            if (!Game.World.HUD.Log.IsExpanded)
                mouseY += GetAxis(GamepadAxis.RightStickY) * turn;
            TurnByKeys();
        }
        if (!Maths.Near(forward, 0) || !Maths.Near(sideways, 0))
            Pan(forward, sideways);
        LimitPitch();
        Settle();
        // The wheel reports an amount already turned, while a held trigger is a rate and needs the
        // frame's time.
        desiredDistance -= InputManager.InputType == InputType.KeyMouse
            ? FreeWheel() * mouseScroll
            : GetAxis(GamepadAxis.TriggerL, GamepadAxis.TriggerR) * mouseScroll * Time.Delta;
        ClampDistance();
    }

    /// <summary>Over a list the wheel scrolls that.</summary>
    static float FreeWheel() => Axis(InputAxis.MouseWheel) is not 0 and var turned && !UIHelper.CheckObjectsUnderPoint(Pointer) ? turned : 0;

    void TurnByMouse()
    {
        mouseX += Axis(InputAxis.MouseX) * (invertRotation ? -mouseSpeed : mouseSpeed);
        mouseY = Maths.Clamp(mouseY - (Axis(InputAxis.MouseY) * mouseSpeed / 2), mouseYMin, mouseYMax);
        Game.World.HUD.GameInput.InteruptActivity();
    }

    (float Forward, float Sideways) ReadMoveKeys()
    {
        var (ahead, back, right, left) = (GetKey(Action.Camera_W), GetKey(Action.Camera_S), GetKey(Action.Camera_D), GetKey(Action.Camera_A));
        // Follow runs before this and so sees the keys of the frame before.
        _pressedAWSD = ahead || back || right || left;
        if (_pressedAWSD)
        {
            _trackingDelay = true;
            ResetSnapedCharacter();
        }
        // Back wins over ahead and left over right when both are held.
        return (back ? -KeyAmount : ahead ? KeyAmount : 0, left ? -KeyAmount : right ? KeyAmount : 0);
    }

    void TurnByKeys()
    {
        if (!isometric)
        {
            var turn = (GetKey(Action.Camera_E) ? 1 : 0) - (GetKey(Action.Camera_Q) ? 1 : 0);
            mouseX += turn * (IsFast ? 18 : 10) * mouseSpeed * Time.Delta;
            return;
        }
        var quarters = (GetKeyDown(Action.Camera_E) ? 1 : 0) - (GetKeyDown(Action.Camera_Q) ? 1 : 0);
        if (quarters == 0)
            return;
        mouseX += quarters * 90;
        // Gives the smoothed yaw a second to reach the new quarter. Without it LimitPitch would
        // take the quarter from the old yaw and undo the turn.
        _freezeToClosePosition = 1;
    }

    void Pan(float forward, float sideways)
    {
        // With KeyAmount 20 this makes 25 units a second, or 50 when fast.
        var speed = (IsFast ? 2.5f : 1.25f) * Time.Delta;
        // The isometric world view looks straight down, so its look direction has no part along
        // the ground.
        var ahead = isometric && _worldViewMode ? SceneObject.Up : Maths.Normalize(LookDirection with { Y = 0 });
        var step = ((ahead * forward) + (SceneObject.Right * sideways)) * speed;
        // Height is left out because FollowHeight sets it from the ground.
        Position = CheckBounds(Position + (step with { Y = 0 }));
    }

    void LimitPitch()
    {
        if (!isometric)
        {
            mouseY = ClampAngle(mouseY, mouseYMin, mouseYMax);
            return;
        }
        // The pitch is fixed here, so target and smoothed value are set together and nothing
        // glides.
        mouseY = mouseYSmooth = _worldViewMode ? 90 : ISOMETRIC_POSITION_X;
        _freezeToClosePosition -= Time.Delta;
        var turning = Held(KeyCode.MouseRight) || GetKey(Action.Camera_Q) || GetKey(Action.Camera_E);
        // Once turning is over and the wait has run out, the target falls back to the quarter at
        // or below the yaw now shown.
        if (!turning && _freezeToClosePosition < 0 && !_worldViewMode)
            mouseX = ClosestToIsometricPosition(mouseXSmooth);
    }

    void Settle()
    {
        // An isometric view has its own target already; between two of them it would sway.
        if (!isometric)
            mouseXSmooth = Maths.Damp(mouseXSmooth, mouseX, ref mouseXVel, mouseSmoothingFactor, Time.Delta);
        mouseYSmooth = Maths.Damp(mouseYSmooth, mouseY, ref mouseYVel, mouseSmoothingFactor, Time.Delta);
        // The exception lets the 90 degrees from LimitPitch stand, whatever mouseYMax is.
        if (!isometric || !_worldViewMode)
            mouseYSmooth = ClampAngle(mouseYSmooth, mouseYMin, mouseYMax);
    }

    void ClampDistance()
    {
        var range = _worldViewMode ? WorldViewRange : 1;
        // The lower limit is applied last and wins if the two ever cross.
        desiredDistance = MathF.Max(MathF.Min(desiredDistance, _actualDistanceMax * range), _actualDistanceMin * range);
    }

    /// <summary>
    /// Keeps the sign and gives only the excess: with an edge of 950, 958 gives 8, -958 gives -8
    /// and 950 gives 0.
    /// </summary>
    static float Beyond(float at, float edge) => MathF.Abs(at) > edge ? at - (MathF.Sign(at) * edge) : 0;
}
