namespace Zelk;

/// <summary>Lets a template say what happens when its object is switched on or off. No level has one yet: it waits for authors.</summary>
public sealed class ActivationTrigger : Component
{
    public EventList OnActivated = new();
    public EventList OnDeactivated = new();

    protected override void OnEnable() => OnActivated.Raise();

    protected override void OnDisable() => OnDeactivated.Raise();
}
