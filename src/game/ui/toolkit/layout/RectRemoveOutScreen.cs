using System.Numerics;

namespace Zelk;

/// <summary>Destroys an element that has left the screen. For windows of add-ons.</summary>
public sealed class RectRemoveOutScreen : Component
{
    const float DelaySeconds = 1;

    protected override void OnStep()
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        Get<RectNode>()!.GetCorners(corners);
        foreach (var corner in corners)
            if (corner.X >= 0 && corner.Y >= 0 && corner.X < Screen.Width && corner.Y < Screen.Height)
                return;
        SceneObject.Destroy(DelaySeconds);
        Enabled = false;
    }
}
