namespace Zelk;

/// <summary>Shows the map that suits the player's hands: one for the mouse, or one for fingers and gamepads.</summary>
public sealed class MapPage : Component
{
    SceneObject mouseMap = null!;
    SceneObject touchMap = null!;

    /// <summary>Turns the touched map to the world.</summary>
    Toggle? world;

    protected override void OnEnable()
    {
        var hasMouse = InputManager.InputType == InputType.KeyMouse && !TouchPlay.IsUsed;
        mouseMap.SetActive(hasMouse);
        touchMap.SetActive(!hasMouse);
        // Each look at the map begins with the level.
        if (world != null)
            world.IsOn = false;
    }
}
