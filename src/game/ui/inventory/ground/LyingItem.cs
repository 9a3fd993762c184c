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

    /// <summary>Whoever had it in the bag meanwhile is its holder no longer; saves keep only what knows where it is.</summary>
    public void LieAgain() => item.EntityComponent = component;

    public void Destroy()
    {
        if (component != null)
            component.SceneObject.Destroy();
    }
}
