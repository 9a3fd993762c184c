namespace Zelk;

/// <summary>An entry of the item menu. Pointing at it chooses it.</summary>
public sealed class MenuItemBtnHUD : Component, IPointerEnter, IPointerLeave
{
    const float RestingAlpha = 0.5f;

    public ItemMenuHUD.MenuType menuType;

    public void OnPointerEnter(PointerEvent e) => Game.World.HUD.itemMenu.Choose(menuType);

    public void OnPointerLeave(PointerEvent e) => Game.World.HUD.itemMenu.Choose(ItemMenuHUD.MenuType.None);

    public void ControllerSelect() => Show(FrameState.Selected, 1);

    public void ControllerDeselect() => Show(FrameState.Normal, RestingAlpha);

    void Show(FrameState state, float alpha)
    {
        var button = Get<Selectable>();
        if (button != null)
            button.Colors = button.Colors with { Normal = Color.White.WithAlpha(alpha) };
        // The selection itself stays with the cell that the menu belongs to.
        foreach (var look in SceneObject.GetAllInChildren<IStateLook>())
            look.Show(state, 0);
    }
}
