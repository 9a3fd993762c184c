using System.Numerics;

namespace Zelk;

/// <summary>What can be done with an item. It opens under a held button, and the entry under the pointer is chosen when the button is let go.</summary>
public sealed partial class ItemMenuHUD : Component
{
    /// <summary>Pixels from the pointer: whoever lets go at once must have chosen nothing.</summary>
    const float Gap = 16;

    [NonSerialized]
    public MenuType m_Menu;

    public MenuType menu => m_Menu;

    public bool IsShown => SceneObject.Active;

    /// <param name="mask">The entries that make sense.</param>
    public void Show(Vector3 point, MenuType mask)
    {
        SceneObject.SetActive(true);
        m_Menu = MenuType.None;
        foreach (var entry in SceneObject.GetAllInChildren<MenuItemBtnHUD>(inactiveToo: true))
            entry.SceneObject.SetActive((mask & entry.menuType) == entry.menuType);
        Get<RectNode>()!.Pivot = new Vector2(0, point.Y > Screen.Height / 2 ? 1 : 0);
        if (InputManager.InputType == InputType.KeyMouse)
            point.X = MathF.Max(point.X, Engine.Input.Pointer.X + Gap);
        else if (Entries().Find(x => x.menuType == m_Menu).Exists(out var first))
            first.ControllerSelect();
        Position = point;
    }

    public void Hide()
    {
        foreach (var entry in SceneObject.GetAllInChildren<MenuItemBtnHUD>(inactiveToo: true))
            entry.ControllerDeselect();
        SceneObject.SetActive(false);
    }

    public void Choose(MenuType menu) => m_Menu = menu;

    List<MenuItemBtnHUD> Entries() => SceneObject.GetAllInChildren<MenuItemBtnHUD>();
}
