namespace Zelk;

/// <summary>Shows the map that suits the player's hands: one for the mouse, or one for fingers and gamepads.</summary>
public sealed class MapPage : Component
{
    SceneObject mouseMap = null!;
    SceneObject touchMap = null!;

    protected override void OnEnable()
    {
        var hasMouse = InputManager.InputType == InputType.KeyMouse;
        mouseMap.SetActive(hasMouse);
        touchMap.SetActive(!hasMouse);
    }
}
