namespace Zelk.UI.Utils;

/// <summary>Leaves no toggle of a group on when its screen closes. For windows of add-ons.</summary>
public sealed class ToggleGroupResetter : Component
{
    ToggleGroup? _toggleGroup;

    protected override void OnDisable()
    {
        if (_toggleGroup != null)
            _toggleGroup.SetAllOff();
    }
}
