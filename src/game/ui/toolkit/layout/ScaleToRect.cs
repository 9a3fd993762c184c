using System.Numerics;

namespace Zelk;

/// <summary>Makes a rectangle as large as the largest of those below this object. For windows of add-ons.</summary>
public sealed class ScaleToRect : Component
{
    RectNode _rect = null!;

    public void Invalidate()
    {
        var all = Vector4.Zero;
        foreach (var rect in SceneObject.GetAllInChildren<RectNode>(inactiveToo: true))
            all = all.Expand(new Vector4(rect.LocalMin, rect.LocalMax.X, rect.LocalMax.Y));
        _rect.Size = new Vector2(all.Z - all.X, all.W - all.Y);
    }
}
