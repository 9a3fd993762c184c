namespace Zelk;

/// <summary>An item in the world, which is hidden while the player has it in hand.</summary>
sealed class LyingItem(ItemComponent component, Item item)
{
    bool taken;

    public Item Item => item;

    /// <summary>Somebody else has it, or nobody any more.</summary>
    public bool IsGone => component == null || component.SceneObject.Active == taken || !ReferenceEquals(component.item, item);

    public void SetTaken(bool value)
    {
        if (taken == value)
            return;
        taken = value;
        component.SceneObject.SetActive(!value);
    }

    public void Destroy()
    {
        if (component != null)
            component.SceneObject.Destroy();
    }
}
