using System.Numerics;

namespace Zelk;

// How far the grid scrolls.
public partial class BackpackHUD
{
    /// <summary>Rows in view at once: only what goes beyond them makes steps of the scroll bar.</summary>
    const int CellsInView = 6;

    /// <summary>What the barter screen makes higher and lower.</summary>
    RectNode? _scrollRect;

    /// <summary>Two wide cells fill a row, whatever the window's width.</summary>
    bool _isInventory;

    /// <summary>A trade table, whose rows are higher on phones.</summary>
    bool _isBackpackTrade;

    [NonSerialized]
    float _newHeight;

    [NonSerialized]
    float _inventoryHeight;

    [NonSerialized]
    Vector2 _scrollSize;

    [NonSerialized]
    bool _inited;

    /// <summary>The number of active direct children.</summary>
    public static int GetActiveChildrenCount(RectNode rect)
    {
        var count = 0;
        foreach (var child in rect.SceneObject.Children)
            if (child.Active)
                count++;
        return count;
    }

    /// <summary>The height of a row; lists without a grid have one for each kind of screen.</summary>
    public float ItemHeight()
    {
        var grid = View.Get<Grid>();
        if (grid != null)
            return grid.Cell.Y + grid.Spacing.Y;
        return !DeviceMetrics.IsDevicePhone ? 97 : _isBackpackTrade ? 96 : 75;
    }

    /// <summary>Makes the content as high as its rows, and at least as high as the view.</summary>
    public void InvalidateSizeBound()
    {
        var rows = (GetActiveChildrenCount(Scroll.Content!) + Column - 1) / Column;
        _newHeight = MathF.Max(RectNode.Of(Scroll.SceneObject)!.Size.Y, rows * ItemHeight());
        Scroll.Content!.SetHeight(_newHeight);
    }

    /// <summary>Makes room for the item panel below its cell, and moves it into view.</summary>
    public void InvalidateSizeBoundForInfoPanel()
    {
        var panel = inventoryItemHUD != null && inventoryItemHUD.SceneObject.Active ? RectNode.Of(inventoryItemHUD.SceneObject) : null;
        _inventoryHeight = panel == null ? 0 : panel.Size.Y;
        Scroll.Content!.SetHeight(_newHeight + _inventoryHeight);
        if (panel != null)
            StartRoutine(BringIntoView(panel));
    }

    public void ScrollStepsInvalidate()
    {
        if (Scroll.VerticalBar == null)
            return;
        SetSteps(Math.Max(0, GetAllSlots().Count - CellsInView));
        InvalidateSizeBound();
        Scroll.RelativePosition = Scroll.RelativePosition;
    }

    public void ScrollToStart()
    {
        if (Scroll.VerticalBar != null)
            Scroll.VerticalBar.Value = 1;
        ScrollStepsInvalidate();
        Scroll.RelativePosition = new Vector2(0, 1);
        View.AnchoredPosition = Vector2.Zero;
        if (_isInventory && View.Get<Grid>().Exists(out var grid))
            grid.Cell = grid.Cell with { X = View.Size.X / 2 };
    }

    public void ScrollUp() => ScrollBy(-ItemHeight());

    public void ScrollDown() => ScrollBy(ItemHeight());

    public void Init()
    {
        if (_inited || _scrollRect == null)
            return;
        (_scrollSize, _inited) = (_scrollRect.Size, true);
    }

    /// <summary>Gives way to the button that takes all, and takes the place back: once each.</summary>
    public void SetRightBackpackScrollSize(float y)
    {
        Init();
        if (_scrollRect == null)
            return;
        var height = _scrollRect.Size.Y;
        if (y > 0 && height < _scrollSize.Y)
            _scrollRect.SetHeight(height + y - 10);
        else if (y < 0 && IsLaidOut(height))
            _scrollRect.SetHeight(height + y + 10);
    }

    /// <summary>Takes the place of the prices where nothing is paid, and gives it back.</summary>
    public void SetTradeBackpackScrollSize(float y)
    {
        Init();
        if (_scrollRect == null)
            return;
        var height = _scrollRect.Size.Y;
        if ((y < 0 && _scrollSize.Y < height && !IsLaidOut(height)) || (y > 0 && IsLaidOut(height)))
            _scrollRect.SetHeight(height + y);
    }

    bool IsLaidOut(float height) => MathF.Abs(height - _scrollSize.Y) < 0.01f;

    void SetSteps(int steps)
    {
        if (Scroll.VerticalBar != null)
            Scroll.VerticalBar.Steps = steps;
    }

    void ScrollBy(float height)
    {
        Scroll.Content!.AnchoredPosition += new Vector2(0, height);
        Scroll.VerticalPosition = Math.Clamp(Scroll.VerticalPosition, 0, 1);
    }

    IEnumerator<Wait> BringIntoView(RectNode panel)
    {
        yield return Wait.FrameEnd;
        if (panel == null || !panel.SceneObject.ActiveInHierarchy)
            yield break;
        // The list may end above the edge of the screen. The chosen cell stays in view, whatever there is to tell.
        var view = RectNode.Of(Scroll.SceneObject)!;
        var below = view.LocalMin.Y - Within(view, panel, panel.LocalMin);
        var cell = _selectedSlot == null ? null : RectNode.Of(_selectedSlot.SceneObject);
        if (cell != null)
            below = MathF.Min(below, view.LocalMax.Y - Within(view, cell, cell.LocalMax));
        if (below > 0)
            Scroll.Content!.SceneObject.LocalPosition += new Vector3(0, below, 0);
    }

    /// <summary>How high a point of one rectangle lies in another.</summary>
    static float Within(RectNode view, RectNode of, Vector2 point) =>
        Matrix4x4.Invert(view.SceneObject.World, out var inverse) ? Vector3.Transform(new Vector3(point, 0), of.SceneObject.World * inverse).Y : 0;
}
