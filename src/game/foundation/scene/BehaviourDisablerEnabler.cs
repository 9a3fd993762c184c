namespace Zelk.Utils;

/// <summary>Lets the events of a template switch one component.</summary>
public sealed class BehaviourDisablerEnabler : Component
{
    Component? _behaviour = null;

    public void Enable() => Set(true);

    public void Disable() => Set(false);

    void Set(bool value)
    {
        if (_behaviour != null && _behaviour.Enabled != value)
            _behaviour.Enabled = value;
    }
}
