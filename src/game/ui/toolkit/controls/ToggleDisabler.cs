namespace Zelk.Utils;

/// <summary>Switches a toggle off when what it belongs to goes away. For windows of add-ons.</summary>
public sealed class ToggleDisabler : Component
{
    Toggle _toggle = null!;
    ObjectLifeCycleObservable? _goToObserve;

    public void OnDisableToggle() => _toggle.IsOn = false;

    protected override void OnCreate()
    {
        if (_goToObserve != null)
            _goToObserve.onDeactivated.Add(OnGone);
    }

    protected override void OnDisable() => OnDisableToggle();

    protected override void OnDestroy()
    {
        if (_goToObserve != null)
            _goToObserve.onDeactivated.Remove(OnGone);
    }

    void OnGone(SceneObject gone) => OnDisableToggle();
}
