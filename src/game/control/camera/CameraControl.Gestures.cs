/*
 * Turns gestures into camera changes: rotating sets the yaw, scaling divides the wanted distance,
 * and swiping pushes the pivot over the ground. SetupGestures registers the three gestures, whose
 * callbacks do the work, and ForgetGestures removes them. Rotation and zoom exclude each other
 * through _inRotation and _inZoom. A swipe only sets a target point, to which Follow then flies
 * frame by frame.
 */
using System.Numerics;
using Zelk.UI.Utils;
using static Zelk.Engine.Input;

namespace Zelk;

public sealed partial class CameraControl
{
    const float SwipeScale = 8;
    const float FlickScale = 16;
    const float StrongestFlick = 15;

    [NonSerialized]
    RotateGesture? rotationGesture;

    [NonSerialized]
    ScaleGesture? scaleGesture;

    [NonSerialized]
    SwipeGesture? swipeGesture;

    [NonSerialized]
    bool _gesturesEnabled = true;

    [NonSerialized]
    bool _swipeExecuting;

    [NonSerialized]
    bool _inRotation;

    [NonSerialized]
    bool _inZoom;

    public void SetGesturesEnabled(bool value) => _gesturesEnabled = value;

    /// <summary>Where the pivot comes to lie after a push across the screen.</summary>
    public Vector3 EstimateScrolledPosition(float offsetX, float offsetY, float speed)
    {
        var ahead = LookDirection with { Y = 0 };
        // Looking straight down leaves no direction along the ground to normalise; the camera's up
        // side then points ahead.
        if (MathF.Abs(ahead.X) < 1e-5f && MathF.Abs(ahead.Z) < 1e-5f)
            ahead = SceneObject.Up with { Y = 0 };
        ahead = Maths.Normalize(ahead);
        // Subtracted, so the pivot goes against the push and the ground seems to move along with
        // it.
        return CheckBounds(Position - (ahead * offsetY * speed) - (SceneObject.Right * offsetX * speed));
    }

    void SetupGestures()
    {
        rotationGesture = new RotateGesture { Threshold = 0.05f, TogetherWithAny = true, Updated = _ => RotateGestureCallback() };
        scaleGesture = new ScaleGesture { Speed = 0.5f, Threshold = 0.15f, TogetherWithAny = true, Updated = _ => ZoomGestureCallback() };
        swipeGesture = new SwipeGesture { MinDistance = 5, TogetherWithAny = true, Updated = _ => SwipeGestureCallback() };
        Gestures.Add(rotationGesture);
        Gestures.Add(scaleGesture);
        Gestures.Add(swipeGesture);
    }

    void ForgetGestures()
    {
        foreach (var gesture in (Gesture?[])[rotationGesture, scaleGesture, swipeGesture])
            if (gesture is not null)
                Gestures.Remove(gesture);
    }

    void RotateGestureCallback()
    {
        if (_inZoom)
            return;
        // Stored before the test, so that a callback in another state clears the flag and lets
        // zooming in again.
        _inRotation = Takes(rotationGesture!);
        if (!_inRotation)
            return;
        SetOrientX(mouseX + rotationGesture!.Turned);
        Game.World.HUD.GameInput.InteruptActivity();
    }

    void ZoomGestureCallback()
    {
        if (_inRotation)
            return;
        _inZoom = Takes(scaleGesture!);
        if (!_inZoom)
            return;
        // A multiplier of 2 halves the distance; ClampDistance keeps it in range later.
        desiredDistance /= scaleGesture!.Multiplier;
        Game.World.HUD.GameInput.InteruptActivity();
    }

    void SwipeGestureCallback()
    {
        if (!_gesturesEnabled || UIHelper.IsPointerOverUI())
            return;
        var swipe = swipeGesture!;
        if (Held(KeyCode.MouseRight))
        {
            // The mouse turns the camera now.
            _swipeExecuting = false;
            swipe.Reset();
            return;
        }
        switch (swipe.State)
        {
            case GestureState.Began:
                ResetSnapedCharacter();
                _swipeExecuting = _trackingDelay = true;
                break;
            case GestureState.Executing:
                // The view's size at the pivot's distance over the screen's size turns pixels into
                // world units.
                var scale = GetFrustumBoundsAtDepth(_distance) / Screen.Size * swipe.Delta * SwipeScale;
                Scroll(EstimateScrolledPosition(scale.X, scale.Y, 1));
                break;
            // A swipe broken off by the right mouse button has cleared the flag and gives no
            // flick.
            case GestureState.Ended when _swipeExecuting:
                // Grows with the square of the speed: twice the screen's diagonal gives 4, so a
                // push of 4 * 16 = 64.
                var strength = Maths.Clamp(swipe.Velocity.LengthSquared() / Screen.Size.LengthSquared(), 0, StrongestFlick);
                var way = Maths.Normalize(swipe.Velocity);
                Scroll(EstimateScrolledPosition(way.X, way.Y, strength * FlickScale));
                _swipeExecuting = false;
                break;
        }
    }

    void Scroll(Vector3 to)
    {
        SetTargetPoint(to);
        Game.World.HUD.GameInput.InteruptActivity();
    }

    bool Takes(Gesture gesture) => _gesturesEnabled && !UIHelper.IsPointerOverUI() && gesture.State == GestureState.Executing;
}
