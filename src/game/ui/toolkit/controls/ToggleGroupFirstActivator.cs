namespace Zelk.UI.Utils;

/// <summary>Lets a group that appears tell anew which of its toggles is on. For windows of add-ons.</summary>
public sealed class ToggleGroupFirstActivator : Component
{
    ToggleGroup? _toggleGroup;

    public void EnableFirstToggle()
    {
        if (_toggleGroup == null || _toggleGroup.GetOn() is not { Count: > 0 } on)
            return;
        on[^1].IsOn = false;
        on[0].IsOn = true;
    }

    protected override void OnEnable() => EnableFirstToggle();
}
