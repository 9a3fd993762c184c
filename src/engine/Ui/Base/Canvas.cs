using System.Numerics;

namespace Zelk.Engine;

public enum CanvasMode
{
    /// <summary>Covers the screen: world positions are screen pixels.</summary>
    Overlay,

    /// <summary>
    /// Stands in the scene at its own place, in the units of the scene, and is drawn over the scene as the main camera
    /// sees it: plates over heads, marks on the ground. The pointer passes through it.
    /// </summary>
    World,
}

/// <summary>
/// The root of a piece of interface. Disabled it is neither drawn nor hit, while its objects stay active and run.
/// One inside another belongs to it, in order, unless it has a drawing order of its own.
/// </summary>
public sealed class Canvas : Component
{
    int order;
    CanvasMode mode;

    /// <summary>Where the object stood before the canvas covered the screen.</summary>
    [NonSerialized]
    (Vector3 Position, Vector3 Scale)? placed;

    public CanvasMode Mode
    {
        get => mode;
        set
        {
            mode = value;
            if (mode != CanvasMode.World)
                return;
            LeaveUiLayer();
            if (placed is not { } own)
                return;
            (SceneObject.LocalPosition, SceneObject.LocalScale) = own;
            placed = null;
        }
    }

    /// <summary>Higher ones are drawn later. For an inner canvas 0 means "where it stands".</summary>
    public int Order
    {
        get => order;
        set
        {
            if (order == value)
                return;
            order = value;
            if (IsActive)
                Ui.System.CanvasesChanged();
        }
    }

    /// <summary>Pixels a unit, without a reference size.</summary>
    public float ScaleFactor { get; set; } = 1;

    /// <summary>The size in units that always fits the screen; 0 for a constant scale.</summary>
    public Vector2 ReferenceSize { get; set; }

    /// <summary>Pixels a unit at most, where a reference size would allow more: on large screens that leaves room.</summary>
    public float LargestScale { get; set; } = float.MaxValue;

    [field: NonSerialized]
    public RectNode Rect { get; private set; } = null!;

    /// <summary>Pixels a unit now.</summary>
    public float Scale => Root.Rect.SceneObject.LocalScale.X;

    public Vector2 Size => Rect.Size;

    public Canvas Root => SceneObject.Parent?.GetInParents<Canvas>() is { } above ? above.Root : this;

    /// <summary>The nearest canvas at or above an object.</summary>
    public static Canvas? Of(SceneObject sceneObject) => sceneObject.GetInParents<Canvas>();

    internal bool StandsInWorld => Mode == CanvasMode.World || (SceneObject.Parent is { } parent && parent.GetInParents<Canvas>() is { StandsInWorld: true });

    /// <summary>An inner canvas that those around it leave out when they are drawn and hit.</summary>
    internal bool IsApart => Order != 0 || Mode == CanvasMode.World;

    /// <summary>A canvas that others hold, and that shares their place among the drawn ones.</summary>
    internal bool IsInner => SceneObject.Parent is not null && SceneObject.Parent.GetInParents<Canvas>() is not null;

    protected internal override void Attached() => Rect = SceneObject.GetOrAdd<RectNode>();

    protected internal override void OnEnable()
    {
        Ui.System.Add(this);
        if (mode == CanvasMode.World)
            LeaveUiLayer();
        FitScreen();
    }

    protected internal override void OnDisable() => Ui.System.Remove(this);

    /// <summary>A camera that shows nothing but the interface shows nothing of the world's.</summary>
    void LeaveUiLayer()
    {
        if (SceneObject.Layer == RectNode.UiLayer)
            SceneObject.Layer = 0;
    }

    internal void FitScreen()
    {
        if (Mode != CanvasMode.Overlay || IsInner)
            return;
        placed ??= (SceneObject.LocalPosition, SceneObject.LocalScale);
        var screen = App.Current.Host.ScreenSize;
        var scale = ReferenceSize.X > 0 && ReferenceSize.Y > 0
            ? MathF.Min(LargestScale, MathF.Min(screen.X / ReferenceSize.X, screen.Y / ReferenceSize.Y))
            : ScaleFactor;
        scale = MathF.Max(scale, 0.01f);
        Rect.AnchorMin = Rect.AnchorMax = Vector2.Zero;
        Rect.Pivot = new Vector2(0.5f);
        SceneObject.LocalScale = new Vector3(scale, scale, 1);
        Rect.SizeDelta = screen / scale;
        // A canvas may stand below ordinary objects, wherever those are.
        var middle = new Vector3(screen / 2, 0);
        if ((SceneObject.Position - middle).LengthSquared() > 1e-4f)
            SceneObject.Position = middle;
    }
}
