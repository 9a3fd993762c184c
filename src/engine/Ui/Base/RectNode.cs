using System.Numerics;

namespace Zelk.Engine;

/// <summary>
/// The rectangle of an object of the interface. It stands relative to its parent's rectangle (the anchors, 0 to 1
/// from the lower left) and is measured in units; its object's position is its pivot.
/// </summary>
public sealed partial class RectNode : Component, IPlacement
{
    internal static readonly int UiLayer = Layers.Find("UI");

    Vector2 anchorMin = new(0.5f);
    Vector2 anchorMax = new(0.5f);
    Vector2 pivot = new(0.5f);
    Vector2 anchoredPosition;
    Vector2 sizeDelta = new(100);
    float depth;

    public Vector2 AnchorMin
    {
        get => anchorMin;
        set
        {
            if (anchorMin == value)
                return;
            anchorMin = value;
            Resized();
        }
    }

    public Vector2 AnchorMax
    {
        get => anchorMax;
        set
        {
            if (anchorMax == value)
                return;
            anchorMax = value;
            Resized();
        }
    }

    /// <summary>The point of the rectangle, 0 to 1, that its position means and about which it turns and scales.</summary>
    public Vector2 Pivot
    {
        get => pivot;
        set
        {
            if (pivot == value)
                return;
            pivot = value;
            SceneObject.MarkMoved();
        }
    }

    /// <summary>From the anchors' point to the pivot, y up.</summary>
    public Vector2 AnchoredPosition
    {
        get => anchoredPosition;
        set
        {
            if (anchoredPosition == value)
                return;
            anchoredPosition = value;
            SceneObject.MarkMoved();
        }
    }

    /// <summary>The size beyond the anchors' span: the size itself where both anchors are one point.</summary>
    public Vector2 SizeDelta
    {
        get => sizeDelta;
        set
        {
            if (sizeDelta == value)
                return;
            sizeDelta = value;
            Resized();
        }
    }

    /// <summary>The real size in units.</summary>
    public Vector2 Size
    {
        get => anchorMin == anchorMax ? sizeDelta : sizeDelta + ((anchorMax - anchorMin) * ParentSize);
        set => SizeDelta = value - ((anchorMax - anchorMin) * ParentSize);
    }

    public RectNode? Parent => Of(SceneObject.Parent);

    Vector2 ParentSize => Parent is { } parent ? parent.Size : Vector2.Zero;

    Vector3 IPlacement.LocalPosition
    {
        get => new(AnchorPoint() + anchoredPosition, depth);
        set
        {
            var position = new Vector2(value.X, value.Y) - AnchorPoint();
            if (anchoredPosition == position && depth == value.Z)
                return;
            (anchoredPosition, depth) = (position, value.Z);
            SceneObject.MarkMoved();
        }
    }

    /// <summary>The rectangle of an object, if it has one.</summary>
    public static RectNode? Of(SceneObject? sceneObject) => sceneObject?.Placement as RectNode;

    public void SetWidth(float value) => Size = new Vector2(value, Size.Y);

    public void SetHeight(float value) => Size = new Vector2(Size.X, value);

    internal void SetSize(int axis, float value)
    {
        if (axis == 0)
            SetWidth(value);
        else
            SetHeight(value);
    }

    protected internal override void Attached()
    {
        var place = SceneObject.LocalPosition;
        SceneObject.SetPlacement(this);
        if (place != Vector3.Zero)
            SceneObject.LocalPosition = place;
        // Whoever asks whether the pointer is over the interface looks at the layer.
        if (SceneObject.Layer == 0)
            SceneObject.Layer = UiLayer;
    }

    protected internal override void OnEnable() => Parent?.MarkLayout();

    protected internal override void OnDisable() => Parent?.MarkLayout();

    protected internal override void OnDestroy()
    {
        if (ReferenceEquals(SceneObject.Placement, this))
            SceneObject.SetPlacement(null);
    }

    /// <summary>The anchors' point in the parent's space, whose origin is the parent's pivot.</summary>
    Vector2 AnchorPoint()
    {
        if (Parent is not { } parent)
            return Vector2.Zero;
        var at = anchorMin + ((anchorMax - anchorMin) * pivot);
        return (at - parent.pivot) * parent.Size;
    }

    void Resized()
    {
        SceneObject.MarkMoved();
        MarkArranged();
        foreach (var child in SceneObject.Children)
            if (Of(child) is { } rect && rect.anchorMin != rect.anchorMax)
                rect.Resized();
    }
}
