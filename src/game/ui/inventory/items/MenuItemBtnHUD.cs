namespace Zelk;

/// <summary>An entry of the item menu. Pointing at it chooses it.</summary>
public sealed class MenuItemBtnHUD : Component, IPointerEnter, IPointerLeave
{
    const float RestingAlpha = 0.5f;

    public ItemMenuHUD.MenuType menuType;

    public void OnPointerEnter(PointerEvent e) => Game.World.HUD.itemMenu.Choose(menuType);

    public void OnPointerLeave(PointerEvent e) => Game.World.HUD.itemMenu.Choose(ItemMenuHUD.MenuType.None);

    public void ControllerSelect() => SetAlpha(1);

    public void ControllerDeselect() => SetAlpha(RestingAlpha);

    void SetAlpha(float alpha)
    {
        var button = Get<Selectable>();
        if (button != null)
            button.Colors = button.Colors with { Normal = Color.White.WithAlpha(alpha) };
    }
}
