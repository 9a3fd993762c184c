/*
 * Tells the ring when the pointer comes and goes, and lets either a press or a release choose this
 * entry.
 */
namespace Zelk;

/// <summary>An entry of the ring of actions.</summary>
public sealed class UMenuBtnHUD : RingEntry, IPointerEnter, IPointerLeave, IPointerDown, IPointerUp
{
    public ContextMenuHUD.MenuType menuType;

    static ContextMenuHUD Menu => Game.World.HUD.ContextMenu;

    public void OnPointerEnter(PointerEvent e) => Menu.Enter(this);

    public void OnPointerLeave(PointerEvent e) => Menu.Leave(this);

    public void OnPointerDown(PointerEvent e) => Choose();

    public void OnPointerUp(PointerEvent e) => Choose();

    void Choose()
    {
        // Hide reports what is selected at that moment, so this must come first.
        Menu.SetSelected(menuType, true);
        Menu.Hide();
    }
}
