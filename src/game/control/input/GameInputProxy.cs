using System.Numerics;

namespace Zelk.Input;

/// <summary>Turns presses and releases on the world into what the player wants done there.</summary>
public sealed partial class GameInputProxy : Component
{
    [NonSerialized]
    EntityComponent? _selectedEntity;

    /// <summary>Raised with what was picked while the interface waits for a choice; these take the place of acting.</summary>
    public event Action<EntityComponent> EntitySelected = delegate { };

    public event Action<Node?> NodeSelected = delegate { };

    public void OnDown(Vector2 position, EntityComponent? forceEntity)
    {
    }

    public void SelectEntity(EntityComponent? newSelected) => _selectedEntity = newSelected;

    public void UpdateCellMarker()
    {
    }

    /// <summary>The camera moves: whatever the touch was about, it is over.</summary>
    public void InteruptActivity()
    {
    }
}
