namespace Zelk.Utils;

/// <summary>Tells of a toggle's change with an event for on and another for off.</summary>
public sealed class ToggleAdapter : Component
{
    EventList<bool> _onToggleValueChange = new();
    EventList _onActivate = new();
    EventList _onDeactivate = new();

    public void OnToggleChanged(Toggle toggle)
    {
        _onToggleValueChange.Raise(toggle.IsOn);
        (toggle.IsOn ? _onActivate : _onDeactivate).Raise();
    }
}
