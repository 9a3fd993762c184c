namespace Zelk;

/// <summary>Shows what fingers need once there are any.</summary>
public sealed class TouchControls : Component
{
    SceneObject[] shown = [];

    [NonSerialized]
    bool touched;

    protected override void OnStep()
    {
        if (touched || Engine.Input.Touches.Count == 0)
            return;
        touched = true;
        foreach (var one in shown)
            one.SetActive(true);
    }
}
