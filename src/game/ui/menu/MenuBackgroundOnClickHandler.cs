namespace Zelk;

/// <summary>A click beside the menu closes it.</summary>
public sealed class MenuBackgroundOnClickHandler : Component, IPointerClick
{
    public void OnPointerClick(PointerEvent e) => Game.World.HUD.CloseMenu();
}
