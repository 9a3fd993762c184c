using Zelk.Input;
using Zelk.UI;

namespace Zelk;

// What the interface shows in the world itself, and how it hears what the player does there.
public sealed partial class PlayerHUD
{
    CellMarker? _cellMarker;
    MovePointHUD? _highlightedMovePoint;
    MovePointHUD? _approvedMovePoint;
    CellRenderer? _movesCells;
    CharacterPathVisualizer? _playerPathVisuzalizer;
    GameInputProxy? _gameInput;

    /// <summary>The cell that the player has pointed out.</summary>
    public CellMarker cellMarker => Part(ref _cellMarker);

    /// <summary>Where the player could go.</summary>
    public MovePointHUD highlightedMovePoint => Part(ref _highlightedMovePoint);

    /// <summary>Where the player is going.</summary>
    public MovePointHUD approvedMovePoint => Part(ref _approvedMovePoint);

    public MovePointHUD GetApprovedMovePoint => approvedMovePoint;

    /// <summary>The cells in reach.</summary>
    public CellRenderer MovesCells => Part(ref _movesCells);

    public GameInputProxy GameInput => Part(ref _gameInput);

    /// <summary>Dots along the way of whoever the player leads.</summary>
    public void EnablePlayerPathVisualizer(bool state) => Part(ref _playerPathVisuzalizer).SceneObject.SetActive(state);
}
