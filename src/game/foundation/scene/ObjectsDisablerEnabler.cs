/*
 * Activates or deactivates the listed objects when it is itself enabled or disabled, each
 * direction under its own flag.
 */
namespace Zelk.Utils;

/// <summary>Switches other objects with itself.</summary>
public sealed class ObjectsDisablerEnabler : Component
{
    bool _deactivateWithSelf = false;
    EventList _disableEvent = new();
    bool _activateWithSelf = false;
    EventList _enableEvent = new();
    SceneObject[]? _objects = null;

    protected override void OnEnable() => Switch(_activateWithSelf, _enableEvent, true);

    protected override void OnDisable() => Switch(_deactivateWithSelf, _disableEvent, false);

    void Switch(bool wanted, EventList told, bool value)
    {
        // An unset flag or a missing list also holds back the event.
        if (!wanted || _objects is null)
            return;
        told.Raise();
        // Empty entries and objects already in the wanted state are skipped.
        foreach (var other in _objects)
            if (other != null && other.Active != value)
                other.SetActive(value);
    }
}
