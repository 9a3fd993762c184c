using System.Numerics;

namespace Zelk.Input;

/// <summary>
/// Turns presses and releases on the world into what the player wants done there. In battle a first tap marks a cell
/// or an enemy, and a second one on the same goes there or strikes.
/// </summary>
// Three flags are one state, the touch that is under way:
//
//   state                        a press                                   the release
//   none of them                 picks what is there. It strikes who was   -
//                                marked, or has the ring begin to open
//   _isDown                      a second finger is the camera's           marks the ground that was picked, goes there when it
//                                                                          is marked, or takes what the ring points at
//   _isDown, _touchInterrupted   the same                                  does nothing: the press has marked a cell or an
//                                                                          enemy, closed the ring, or wasn't the player's turn
//   _isDown, _skipUp             the same                                  does nothing: the interface took what it waited for
//   _touchInterrupted            begins a new touch                        does nothing: the camera moved meanwhile
public sealed partial class GameInputProxy : Component
{
    /// <summary>Off the grid: nothing was chosen yet.</summary>
    static readonly Vector3 Nowhere = new(float.MinValue);

    /// <summary>What the last pick chose; none is the ground.</summary>
    [NonSerialized]
    EntityComponent? _selectedEntity;

    /// <summary>Where the last pick met the ground.</summary>
    [NonSerialized]
    Vector3 _targetPosition;

    /// <summary>Raised with what was picked while the interface waits for a choice; they take the place of acting.</summary>
    public event Action<EntityComponent> EntitySelected = static _ => { };

    public event Action<Node?> NodeSelected = static _ => { };

    static PlayerHUD Hud => Game.World.HUD;

    static CharacterComponent PlayerCharacter => Game.World.PlayerCharacter!;

    static bool InBattle => Game.World.battle.InBattle;

    static bool HasManualTarget => Game.World.Player!.HasManualTarget;

    static bool InWaitState => Hud.HasWaitStateCapturePoint;

    static bool IsAimed => !PlayerCharacter.Character.HasConsumable && PlayerCharacter.Character.shotMode == ShotMode.Aimed;

    static bool CanControlCharacter => !InBattle || Game.World.battle.IsOwnTurn(PlayerCharacter);

    /// <summary>The team mate who waits for a place to hold, else the player's.</summary>
    static CharacterComponent CurrentCharacter => Hud.WaitStateCaptureCharacter.Exists(out var mate) ? mate : PlayerCharacter;

    bool IsSelectedDead => _selectedEntity is CharacterComponent character && character != null && character.IsDead;

    bool IsSelectedEnemy =>
        _selectedEntity is CharacterComponent character && character != null && GameInputActivityHelpers.CheckEnemy(PlayerCharacter, character);

    public void SelectEntity(EntityComponent? newSelected)
    {
        if (newSelected == _selectedEntity)
            return;
        if (_selectedEntity != null)
            Game.World.Player!.Selection.ClearSelection();
        _selectedEntity = newSelected;
        MarkSelected();
    }

    /// <summary>Outlines what is selected. During a talk nothing in the world can be used, though a gamepad's selection stays for afterwards.</summary>
    public void MarkSelected()
    {
        if (_selectedEntity == null || Game.World.Player?.Selection is not { } selection)
            return;
        if (Hud.Dialog.InDialog)
            selection.ClearSelection();
        else if (_selectedEntity is CharacterComponent character)
            selection.Select(character);
        else
            selection.SelectEntity(_selectedEntity);
    }

    public Node? GetCurrentNode()
    {
        var grid = Pathfinder.Instance;
        return grid == null ? null : grid.FindNode(_selectedEntity == null ? _targetPosition : _selectedEntity.Position);
    }

    public void CancelMenu()
    {
        Hud.ContextMenu.Cancel();
        Hud.ContextMenu.Hide();
    }
}
