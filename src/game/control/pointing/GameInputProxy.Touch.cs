using System.Numerics;

namespace Zelk.Input;

public sealed partial class GameInputProxy : IPointerDown, IPointerUp
{
    /// <summary>The current touch must not act when it ends.</summary>
    [NonSerialized]
    bool _touchInterrupted;

    /// <summary>The next release belongs to something that is done.</summary>
    [NonSerialized]
    bool _skipUp;

    /// <summary>A touch is down; the cell marker waits for its end.</summary>
    [NonSerialized]
    bool _isDown;

    /// <summary>Where the player pointed before this touch.</summary>
    [NonSerialized]
    Vector3 _savedTargetPosition;

    public void OnPointerDown(PointerEvent e)
    {
        if (e.Button == 0)
            OnDown(e.Position, FindByPlate(e.Position));
    }

    public void OnPointerUp(PointerEvent e)
    {
        // Several fingers move the camera.
        if (e.Button != 0 || Engine.Input.Touches.Count > 1 || Game.World.PlayerCharacter == null)
            return;
        _isDown = false;
        var menu = Hud.ContextMenu;
        if (menu.IsActive && InBattle && IsSelectedDead)
        {
            CloseUnseenMenu();
            SelectEntity(null);
        }
        else if (!_touchInterrupted && CanControlCharacter)
        {
            HandleInteract(false);
            if (!menu.IsActive && !Hud.MoveJoystick.IsActive)
                SelectEntity(null);
        }
        UpdateCellMarker();
    }

    /// <summary>A press at a point of the screen, or on the very thing whose label was pressed.</summary>
    public void OnDown(Vector2 position, EntityComponent? forceEntity)
    {
        var camera = Camera.Main;
        if (Engine.Input.Touches.Count > 1 || Game.World.PlayerCharacter == null || camera == null)
            return;
        (_isDown, _skipUp, _savedTargetPosition) = (true, false, _targetPosition);
        var hadStick = Hud.MoveJoystick.IsActive;
        Hud.CameraJoystick.DeactivateJoystick();
        if (hadStick)
        {
            DisableJoysticks();
            SelectEntity(null);
        }
        if (Hud.ContextMenu.IsActive)
        {
            CancelMenu();
            SelectEntity(null);
            _touchInterrupted = true;
        }
        else if (!CanControlCharacter || hadStick)
            _touchInterrupted = true;
        else
        {
            var previous = _selectedEntity;
            if (forceEntity != null)
            {
                SelectEntity(forceEntity);
                _targetPosition = forceEntity.Position;
            }
            else
            {
                SelectEntity(null);
                SetTargetByRay(camera.ScreenToRay(position), false);
                if (_selectedEntity == null && TouchPlay.IsUsed)
                    SetTargetByFinger(camera, position);
            }
            Press(previous);
        }
        UpdateCellMarker();
    }

    /// <summary>Acts at once on what was selected before, and leaves to the release what might still become a gesture.</summary>
    void Press(EntityComponent? previous)
    {
        var aimedFree = IsAimed && !Hud.HasWaitState;
        var aims = (InBattle && IsSelectedEnemy) || HasManualTarget || InWaitState;
        var marksOnly = aims && !aimedFree && !IsSelectedDead && GetCurrentNode() != Hud.cellMarker.GetHighlightedNode;
        var isSame = _selectedEntity != null && _selectedEntity == previous;
        var isNewEnemy = _selectedEntity != null && !isSame && InBattle && IsSelectedEnemy && !IsSelectedDead && !IsAimed && !InWaitState;
        if (marksOnly || isNewEnemy)
        {
            _touchInterrupted = true;
            return;
        }
        if (isSame || !Hud.HasWaitState)
            HandleInteract(true);
        _touchInterrupted = isSame;
    }

    void CloseUnseenMenu()
    {
        if (!Hud.ContextMenu.IsShown)
            Hud.ContextMenu.Cancel();
        Hud.ContextMenu.Hide();
    }
}
