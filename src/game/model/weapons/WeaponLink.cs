namespace Zelk;

/// <summary>On a weapon's model: where it flashes, and what shows whether it is loaded.</summary>
public sealed class WeaponLink : Component
{
    public Template? Flash;
    public SceneObject? FlashSlot;
    public SceneObject? ReloadOn;
    public SceneObject? ReloadOff;

    public void Shot()
    {
        if (Flash != null && FlashSlot != null)
            Flash.Instantiate(FlashSlot.Position, FlashSlot.Rotation);
    }

    public void UpdateVisual(bool noammo)
    {
        if (ReloadOn != null)
            ReloadOn.SetActive(noammo);
        if (ReloadOff != null)
            ReloadOff.SetActive(!noammo);
    }
}

/// <summary>On a model with several barrels, which fire in turn as its animation tells.</summary>
public sealed class MultiWeaponLink : Component
{
    public Template? Flash;
    public SceneObject[] FlashSlot = [];

    [NonSerialized]
    CharacterComponent? _characterComponent;

    [NonSerialized]
    int idx;

    public void MultiShot()
    {
        if (Flash == null)
            return;
        if (_characterComponent != null)
            _characterComponent.OnAnimShot();
        if (FlashSlot.Length == 0)
            return;
        Flash.Instantiate(FlashSlot[idx].Position, FlashSlot[idx].Rotation);
        idx = (idx + 1) % FlashSlot.Length;
    }

    protected override void OnStart() => _characterComponent = SceneObject.GetInParents<CharacterComponent>();
}
