using System.Numerics;

namespace Zelk;

public sealed partial class CameraControl
{
    /// <summary>Beyond this the ground under the pivot is another storey's.</summary>
    const float NearGround = 20;

    const float HeightSpeed = 10;

    /// <summary>How far the listener stays behind the eye, so that what is seen is heard.</summary>
    const float ListenerBehind = 23;

    /// <summary>Seconds by which the picture is behind the pivot, which starts and stops at once.</summary>
    const float ViewSmoothing = 0.12f;

    AudioListener? _auioListener;

    [NonSerialized]
    Vector3 _view;

    [NonSerialized]
    Vector3 _viewVel;

    /// <summary>One frame of the camera; also called to settle it at once.</summary>
    public void UpdatePosition()
    {
        Lift(0);
        if (!GameSettings.SnapCameraInBattle)
            _snapedCharacter = null;
        // A move that a cut-scene left behind would take the camera away in the next one.
        if (!cinematicMode)
            currentPoint.targrtTr = null;
        if (cinematicMode)
            MoveCinematic();
        else if (Game.World.Player is { } player && !FollowAndLook(player))
            return;
        BobUp();
    }

    /// <summary>False without a pivot, which leaves the camera as it is.</summary>
    bool FollowAndLook(PlayerControl player)
    {
        if (_camera != null && _camera.Orthographic != isometric)
            UpdateViewMode(isometric);
        UpdatePostEffects(player.CharacterComponent.Character);
        if (m_CameraPivot == null)
            return false;
        var jumped = Follow(player);
        FollowHeight(jumped);
        GetInput();
        if (jumped)
            _view = Position;
        FindDesiredPosition();
        Place();
        return true;
    }

    /// <summary>Keeps the pivot at eye level above the ground, at once after a jump.</summary>
    void FollowHeight(bool jumped)
    {
        var pivot = Position;
        var grid = Pathfinder.Instance;
        if (grid == null || grid.FindNode(pivot) is not { } cell)
            return;
        var height = cell.yCoord + LookHeight;
        if (jumped)
            pivot.Y = height;
        else if (MathF.Abs(pivot.Y - cell.yCoord) < NearGround)
            pivot.Y = SmoothStep(pivot.Y, height, HeightSpeed * Time.Delta);
        Position = pivot;
    }

    void FindDesiredPosition()
    {
        _distance = MathF.Max(Maths.Damp(lastDistance, desiredDistance, ref distanceVel, camDistanceSpeed, Time.Delta), LeastDistance);
        lastDistance = _distance;
        var away = isometric ? _distance * 2 : _distance;
        if (isometric && _camera != null)
            _camera.OrthographicSize = _distance / 2;
        _view = Maths.Damp(_view, Position, ref _viewVel, ViewSmoothing, Time.Delta);
        desiredPosition = _view + Vector3.Transform(new Vector3(0, 0, -away), Rotations.Euler(mouseYSmooth, mouseXSmooth, 0));
    }

    void Place()
    {
        SceneObject.Position = desiredPosition;
        if (_distance > LeastDistance)
            SceneObject.Rotation = Rotations.Look(_view - desiredPosition, Upwards());
        if (_auioListener != null)
            _auioListener.SceneObject.LocalPosition = new Vector3(0, 0, MathF.Max(10, isometric ? _distance * 2 : _distance - ListenerBehind));
    }

    /// <summary>Seen from straight above, the way ahead is up.</summary>
    Vector3 Upwards() => Vector3.Transform(Vector3.UnitY, Rotations.Euler(mouseYSmooth, mouseXSmooth, 0));

    static float SmoothStep(float from, float to, float t)
    {
        t = Maths.Clamp01(t);
        return Maths.Lerp(from, to, t * t * (3 - (2 * t)));
    }
}
