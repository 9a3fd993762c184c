using System.Numerics;

namespace Zelk;

// What was arranged on one screen may lie beside another, and beside all of them for who let go too late.
public sealed partial class UIConfigItem
{
    /// <summary>Stands in a gap between its buttons, and goes where they go.</summary>
    SceneObject? _between;

    [NonSerialized]
    Vector3 _betweenPlace;

    [NonSerialized]
    Vector2 screen;

    bool IsArranged => _shift != Vector2.Zero || _scale != 1;

    protected override void OnAfterStep()
    {
        if (screen != Screen.Size)
            Place();
    }

    void Place()
    {
        screen = Screen.Size;
        Rect.AnchoredPosition = _defaultPos + _shift;
        SceneObject.LocalScale = new Vector3(_scale, _scale, 1);
        if (IsArranged)
            KeepInReach();
        if (_between != null)
            (_between.Position, _between.LocalScale) = (SceneObject.ToWorld(_betweenPlace), SceneObject.LocalScale);
    }

    /// <summary>All of it, with those buttons that stand beside its own rectangle.</summary>
    void KeepInReach()
    {
        // A row gives its buttons their places only when it is laid out.
        Rect.RebuildLayout();
        var (min, max) = Measure();
        var fit = MathF.Min(screen.X / (max.X - min.X), screen.Y / (max.Y - min.Y));
        if (fit < 1)
        {
            SceneObject.LocalScale *= new Vector3(fit, fit, 1);
            (min, max) = Measure();
        }
        var back = Vector2.Max(-min, Vector2.Zero) - Vector2.Max(max - screen, Vector2.Zero);
        SceneObject.Position += new Vector3(back, 0);
    }

    (Vector2 Min, Vector2 Max) Measure()
    {
        var (min, max) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        Cover(Rect, ref min, ref max);
        foreach (var button in SceneObject.GetAllInChildren<Selectable>())
            Cover(RectNode.Of(button.SceneObject)!, ref min, ref max);
        return (min, max);
    }

    static void Cover(RectNode rect, ref Vector2 min, ref Vector2 max)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        rect.GetCorners(corners);
        min = Vector2.Min(min, new Vector2(corners[0].X, corners[0].Y));
        max = Vector2.Max(max, new Vector2(corners[2].X, corners[2].Y));
    }
}
