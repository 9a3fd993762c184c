using System.Numerics;

namespace Zelk.UI.Utils;

/// <summary>Keeps its contents away from the sides of the screen and from whatever covers a part of it.</summary>
public sealed class SafeAreaFitter : Component
{
    /// <summary>Pixels.</summary>
    const float DefaultHorizontalMargins = 20;

    public void Fit() => FitToSafeArea();

    public void FitToSafeArea()
    {
        var (rect, canvas) = (Get<RectNode>(), Canvas.Of(SceneObject));
        if (rect == null)
            Log.Warning(SceneObject.Name + " no RectTransform found");
        if (rect == null || canvas == null)
            return;
        var (safe, whole) = (Screen.SafeArea, Screen.Size);
        var margin = DefaultHorizontalMargins / safe.Z;
        rect.AnchorMin = new Vector2(MathF.Max(margin, safe.X / whole.X), safe.Y / whole.Y);
        rect.AnchorMax = new Vector2(MathF.Min(1 - margin, (safe.X + safe.Z) / whole.X), (safe.Y + safe.W) / whole.Y);
    }

    protected override void OnCreate() => FitToSafeArea();
}
