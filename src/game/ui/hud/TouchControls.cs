namespace Zelk;

/// <summary>Shows what fingers need once there are any.</summary>
public sealed class TouchControls : Component
{
    SceneObject[] shown = [];

    [NonSerialized]
    bool touched;

    protected override void OnStep()
    {
        // A held mouse button counts as a finger too.
        if (touched || Engine.Input.Touches.Count == 0 || Engine.Input.Held(KeyCode.MouseLeft))
            return;
        touched = true;
        foreach (var one in shown)
            one.SetActive(true);
    }
}
