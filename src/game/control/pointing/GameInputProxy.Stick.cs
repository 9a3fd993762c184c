using System.Numerics;
using static Zelk.UseButton;

namespace Zelk.Input;

// A stick walks the character; in battle and while aiming it carries a cursor over the ground, and the camera with it.
public sealed partial class GameInputProxy
{
    /// <summary>Metres a second.</summary>
    const float CURSOR_SPEED = 10;

    const float Inside = 0.01f;

    /// <summary>The camera moves: whatever the touch was about, it is over.</summary>
    public void InteruptActivity()
    {
        if (Game.World.PlayerCharacter == null)
            return;
        if (_isDown)
            (_targetPosition, _isDown) = (_savedTargetPosition, false);
        if (!HasManualTarget)
            SelectEntity(null);
        CancelMenu();
        _touchInterrupted = true;
        UpdateCellMarker();
    }

    public void OnMoveJoystickActivated()
    {
        // The target of a press that is under way is gone, and nobody would tell the ring that the press ended.
        if (!Hud.ContextMenu.IsShown)
            CancelMenu();
        HideMovePoints();
        Hud.cellMarker.Clear();
        SelectEntity(null);
        Hud.InteractButton.SceneObject.SetActive(true);
        MoveTargetPosition(Vector2.Zero);
        UpdateCellMarker();
    }

    public void OnMoveJoystickDeactivated()
    {
        Hud.InteractButton.SceneObject.SetActive(false);
        Move(Vector2.Zero);
        UpdateCellMarker();
    }

    public void Move(Vector2 direction)
    {
        if (CanControlCharacter)
        {
            if (Hud.ContextMenu.IsActive)
            {
                Hud.ContextMenu.HandleJoystick(direction);
                StopWalking();
                return;
            }
            if (HasManualTarget || InBattle)
                MoveCursor(direction);
            else
                Walk(direction);
        }
        UpdateCellMarker();
    }

    /// <summary>Gently near the middle of the stick.</summary>
    public void Rotate(Vector2 direction)
    {
        var camera = Game.World.cameraControl;
        if (camera == null)
            return;
        camera.Rotation += MathF.Pow(direction.X, 3) * 4;
        camera.Distance += MathF.Pow(direction.Y, 3) * -0.3f;
    }

    void MoveCursor(Vector2 direction)
    {
        StopWalking();
        if (!Hud.JoystickCursor.Active && Hud.MoveJoystick.IsActive)
        {
            MoveTargetPosition(Vector2.Zero);
            Hud.JoystickCursor.SetActive(true);
        }
        if (Game.World.cameraControl.Exists(out var camera))
            camera.ResetSnapedCharacter();
        MoveTargetPosition(direction);
        if (GetCurrentNode() is { } node)
            Hud.highlightedMovePoint.SetPosition(node.GetPosition());
        Hud.highlightedMovePoint.SetActive(false);
    }

    void Walk(Vector2 direction)
    {
        var player = PlayerCharacter;
        Hud.JoystickCursor.SetActive(false);
        // Who is led away has no other errand any more.
        player.SetAction(null);
        player.SetDirectionalMove(direction.X, direction.Y);
        if (player._path.Count > 0)
        {
            player.Walker.ForgetPath();
            player.Stop(false);
        }
        SelectEntity(EntityComponentUtils.GetEntityNearPlayer());
    }

    static void StopWalking()
    {
        if (PlayerCharacter.HasDirectionalMove)
            PlayerCharacter.SetDirectionalMove(0, 0);
    }

    /// <summary>The cursor stays in the middle of the view; the camera carries it across the level.</summary>
    void MoveTargetPosition(Vector2 direction)
    {
        var (camera, eye, grid) = (Game.World.cameraControl, Camera.Main, Pathfinder.Instance);
        if (camera == null || eye == null || grid == null)
            return;
        var way = Vector3.Transform(new Vector3(direction.X, 0, direction.Y), Rotations.Look(eye.SceneObject.Forward with { Y = 0 }));
        var next = camera.GetLookAtPostion() + (way * direction.Length() * CURSOR_SPEED * Time.Delta);
        next.X = Maths.Clamp(next.X, Inside, (Pathfinder.CellSize * grid.Width) - Inside);
        next.Z = Maths.Clamp(next.Z, Inside, (Pathfinder.CellSize * grid.Height) - Inside);
        if (Vector3.DistanceSquared(_targetPosition, next) > 0.001f)
            camera.MoveToPoint(next, false);
        PickInMiddle(eye);
    }

    void PickInMiddle(Camera eye)
    {
        SetTargetByRay(eye.ViewportToRay(new Vector2(0.5f)), false);
        PlaceCursor(_targetPosition);
    }

    /// <summary>The view also moves by itself, when a turn begins and after each way, and the button means what is in its middle then.</summary>
    void OnViewChanged()
    {
        var (stick, eye) = (Hud.MoveJoystick, Camera.Main);
        if (!stick.IsActive || stick.HaveActivity || Hud.InteractButton.IsDown || eye == null)
            return;
        if ((!InBattle && !HasManualTarget) || !Game.World.WaitInput(true))
            return;
        PickInMiddle(eye);
        UpdateCellMarker();
    }

    /// <summary>Says what the button would do.</summary>
    void UpdateInteractButton(bool walkable)
    {
        var type = !Hud.MoveJoystick.IsActive ? TargetType.None
            : HasManualTarget ? TargetType.Attack
            : _selectedEntity != null ? EntityComponentUtils.GetTargetTypeForEntity(_selectedEntity)
            : walkable && InBattle ? TargetType.Move
            : TargetType.None;
        Hud.InteractButton.SetTargetType(type);
        Hud.SetJoystickCursorType(type);
    }

    void SetJoystickCursor()
    {
        var eye = Camera.Main;
        if (_selectedEntity == null || eye == null)
            return;
        var place = eye.WorldToScreen(_selectedEntity.Position + AboveHead);
        Hud.SetCurcorPosition(new Vector2(place.X, place.Y));
    }

    static void PlaceCursor(Vector3 at)
    {
        var place = Camera.Main!.WorldToScreen(at);
        Hud.JoystickCursor.Position = new Vector3(place.X, place.Y, 0);
        Hud.PointAt(at);
    }

    static void HideMovePoints()
    {
        Hud.highlightedMovePoint.SetActive(false);
        Hud.approvedMovePoint.SetActive(false);
    }

    static void DisableJoysticks()
    {
        Hud.MoveJoystick.DeactivateJoystick();
        Hud.CameraJoystick.DeactivateJoystick();
        Hud.JoystickCursor.SetActive(false);
    }
}
