/*
 * Passes its own enabling and disabling on to the listed components, each direction only if its
 * flag is set.
 */
namespace Zelk.Utils;

/// <summary>Switches other components with itself.</summary>
public sealed class ComponentsDisablerEnabler : Component
{
    bool _disableWithSelf = false;
    EventList _disableEvent = new();
    bool _enableWithSelf = false;
    EventList _enableEvent = new();
    Component[]? _components = null;

    protected override void OnEnable() => Switch(_enableWithSelf, _enableEvent, true);

    protected override void OnDisable() => Switch(_disableWithSelf, _disableEvent, false);

    void Switch(bool wanted, EventList told, bool value)
    {
        // Without a list the event stays silent too.
        if (!wanted || _components is null)
            return;
        // Raised before the loop, so callbacks still find the components in their old state.
        told.Raise();
        foreach (var component in _components)
            if (component != null && component.Enabled != value)
                component.Enabled = value;
    }
}
