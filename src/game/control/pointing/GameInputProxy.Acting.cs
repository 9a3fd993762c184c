using System.Numerics;
using static Zelk.ContextMenuHUD;

namespace Zelk.Input;

public sealed partial class GameInputProxy
{
    /// <summary>Seconds before a menu shows; bodies in a battle lie where one fights.</summary>
    const float MenuDelay = 0.3f;
    const float BodyMenuDelay = 0.8f;

    /// <summary>Metres to a place that can be meant; the sky is farther.</summary>
    const float FarthestPointed = 100;

    /// <summary>Does what a press or a release on the current pick means.</summary>
    public void HandleInteract(bool isDown)
    {
        var menu = Hud.ContextMenu;
        if (isDown)
            _skipUp = false;
        if (isDown && menu.IsActive)
        {
            menu.Hide();
            _skipUp = true;
            UpdateCellMarker();
            return;
        }
        // Whoever lets go of a gamepad's button before pointing anywhere still wants to choose, and has another button to leave.
        if (!isDown && PadSelection.IsUsed && menu.IsShown && !menu.ShowOnClick && !menu.HasChoice)
        {
            menu.ShowOnClick = true;
            return;
        }
        if (!isDown && menu.IsActive && InBattle && IsSelectedDead)
        {
            CloseUnseenMenu();
            _skipUp = true;
            UpdateCellMarker();
            return;
        }
        if (!isDown && _skipUp)
        {
            _skipUp = false;
            return;
        }
        var goesOn = _selectedEntity == null ? ActOnGround(isDown) : ActOnEntity(_selectedEntity, isDown);
        if (goesOn && !isDown)
        {
            GameInputActivityHelpers.SetMovePoint(null, false);
            _touchInterrupted = false;
        }
        UpdateCellMarker();
    }

    /// <summary>False when the release is used up.</summary>
    bool ActOnGround(bool isDown)
    {
        if (Hud.HasWaitState)
        {
            NodeSelected(NodeAtTarget());
            EndPick();
            return false;
        }
        var node = GetCurrentNode() ?? (InBattle || HasManualTarget ? null : EdgeBeforeTarget());
        if (isDown || node is null)
            return true;
        if (HasManualTarget)
        {
            GameInputActivityHelpers.ProcessTarget(new ManualTarget { TargetPosition = _targetPosition }, true);
            return true;
        }
        if (_touchInterrupted)
            return true;
        if (!InBattle || node == Hud.cellMarker.GetHighlightedNode)
            GameInputActivityHelpers.SetMovePoint(node, InBattle);
        return false;
    }

    bool ActOnEntity(EntityComponent entity, bool isDown)
    {
        if (isDown && !PressEntity(entity))
            return false;
        // A ring that waits for a click stays, unless the press has gone on to one of its entries.
        if (!isDown && !InBattle && !HasManualTarget && Hud.ContextMenu.IsActive && (!Hud.ContextMenu.ShowOnClick || Hud.ContextMenu.HasChoice))
            Hud.ContextMenu.Hide();
        Hud.highlightedMovePoint.SetActive(false);
        return true;
    }

    /// <summary>False when the interface took the pick for itself.</summary>
    bool PressEntity(EntityComponent entity)
    {
        var character = entity as CharacterComponent;
        if (character != null)
            Hud.ContextMenu.SetChanses(PlayerCharacter, character);
        if (Hud.HasWaitState)
        {
            EntitySelected(entity);
            EndPick();
            return false;
        }
        CurrentCharacter.LookAt(entity.Position, true);
        if (HasManualTarget || (character != null && !character.IsDead && IsSelectedEnemy))
            GameInputActivityHelpers.ProcessTarget(entity as ITargetable ?? new ManualTarget { TargetPosition = entity.Position }, true);
        else
            ShowMenu(entity);
        return true;
    }

    /// <summary>The pick may have ended what the interface waited for.</summary>
    void EndPick()
    {
        _skipUp = true;
        if (!Hud.HasWaitState)
        {
            SelectEntity(null);
            _targetPosition = Game.World.Player!.Position.Value;
            Hud.cellMarker.Clear();
        }
        Hud.highlightedMovePoint.SetActive(false);
    }

    void ShowMenu(EntityComponent entity)
    {
        var entries = GameInputActivityHelpers.GetEntityMenuParams(entity);
        if (entries.Mask == MenuType.None)
            return;
        var isBody = InBattle && IsSelectedDead;
        Hud.ContextMenu.Show(entries, HandleChoise, GameInputActivityHelpers.GetMenuPlace(entity), isBody ? BodyMenuDelay : MenuDelay, !isBody && (HasManualTarget || InBattle));
    }

    void HandleChoise(MenuType choice)
    {
        if (_selectedEntity != null)
            GameInputActivityHelpers.HanleEntityMenuChoise(choice, _selectedEntity);
        if (!Hud.MoveJoystick.IsActive)
            SelectEntity(null);
    }

    /// <summary>The ground goes on behind a level's last cells, and whoever points there wants to leave.</summary>
    Node? EdgeBeforeTarget()
    {
        var grid = Pathfinder.Instance;
        return grid == null || Vector3.Distance(_targetPosition, PlayerCharacter.Position) > FarthestPointed ? null : grid.FindAnyNode(_targetPosition);
    }

    Node? NodeAtTarget() => Pathfinder.Instance.Exists(out var grid) ? grid.FindNode(_targetPosition) : null;
}
