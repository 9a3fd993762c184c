using System.Numerics;
using Zelk.SaveLoad;

namespace Zelk;

/// <summary>Saves as pages side by side, the newest first, to swipe through with a finger. Upright gestures scroll the list around them.</summary>
public sealed partial class HorisontalSwitcher : FullDragHandler
{
    const float FadeSeconds = 0.3f;
    const float SnapSeconds = 0.4f;

    [NonSerialized]
    readonly List<RectNode> _pages = [];

    RectNode _container = null!;
    ScrollView? _scroll;

    /// <summary>At the left end of the row.</summary>
    [NonSerialized]
    int _activePage;

    [NonSerialized]
    float _startDragPos;

    [NonSerialized]
    int _startPage;

    [NonSerialized]
    Tween? _snapTween;

    [NonSerialized]
    GestureAction _action;

    public enum GestureAction
    {
        Idle,
        Swiping,
        Scrolling,
    }

    float PageWidth => Get<RectNode>()!.Size.X;

    bool CanSwipe => _pages.Count > 1;

    public void UpdateSlots()
    {
        EndSnap();
        ClearPins();
        _pages.Clear();
        var slots = _container.SceneObject.GetAllInChildren<SaveSlotHUD>();
        slots.Sort((a, b) => b.ModifiedTime.CompareTo(a.ModifiedTime));
        foreach (var slot in slots)
        {
            if (slot.IsEmpty)
                continue;
            _pages.Add(slot.Get<RectNode>()!);
            AddPin();
        }
        // Saves may have gone since the last time.
        _activePage = _pages.Count == 0 ? 0 : _activePage % _pages.Count;
        if (!CanSwipe)
            return;
        foreach (var page in _pages)
            page.Size = page.Size with { X = PageWidth };
        SortItems();
        _visiblePage = _activePage;
        Light(_visiblePage, _activeIndication);
    }

    public void SortItems()
    {
        for (var i = 0; i < _pages.Count; i++)
            _pages[(i + _activePage) % _pages.Count].SceneObject.SiblingIndex = i;
    }

    public void Snap()
    {
        _snapTween = null;
        SortItems();
        _container.AnchoredPosition = Vector2.Zero;
    }

    public override void OnDrag(PointerEvent e)
    {
        if (_action == GestureAction.Idle)
            Decide(e);
        else if (_action == GestureAction.Swiping && CanSwipe)
            Swipe(e);
        else if (_action == GestureAction.Scrolling && _scroll != null)
            _scroll.OnDrag(e);
    }

    public override void OnEndDrag(PointerEvent e)
    {
        if (_action == GestureAction.Swiping && CanSwipe)
        {
            var pages = Nearest();
            _activePage = Wrap(_activePage + pages);
            _snapTween = _container.AnchoredTo(new(-PageWidth * pages, 0), SnapSeconds).With(Ease.OutBounce).Then(Snap);
        }
        else if (_action == GestureAction.Scrolling && _scroll != null)
            _scroll.OnEndDrag(e);
        _action = GestureAction.Idle;
    }

    public override void OnPointerClick(PointerEvent e)
    {
        if (!e.Dragging && _activePage < _pages.Count)
            _pages[_activePage].SceneObject.Get<SaveSlotHUD>()!.HandleClick();
    }

    protected override void OnEnable() => UpdateSlots();

    protected override void OnDisable() => EndSnap();

    void Decide(PointerEvent e)
    {
        if (GestureDirection.IsSideways(e) is not { } sideways)
            return;
        _action = sideways ? GestureAction.Swiping : GestureAction.Scrolling;
        if (!sideways && _scroll != null)
            _scroll.OnBeginDrag(e);
        if (!sideways || !CanSwipe)
            return;
        EndSnap();
        (_startDragPos, _startPage) = (PointOf(e), _activePage);
    }

    /// <summary>The pages change places under the finger, so that the row never moves by more than one of them.</summary>
    void Swipe(PointerEvent e)
    {
        var at = (_startPage * PageWidth) - (PointOf(e) - _startDragPos);
        var first = (int)MathF.Floor(at / PageWidth);
        _activePage = Wrap(first);
        SortItems();
        _container.AnchoredPosition = new((first * PageWidth) - at, 0);
        ShowPin(Wrap(_activePage + Nearest()));
    }

    float PointOf(PointerEvent e) => Get<RectNode>()!.TryGetLocalPoint(e.Position, out var point) ? point.X : _startDragPos;

    int Wrap(int page) => ((page % _pages.Count) + _pages.Count) % _pages.Count;

    int Nearest() => (int)MathF.Round(-_container.AnchoredPosition.X / PageWidth);

    void EndSnap()
    {
        _snapTween?.Finish();
        _snapTween = null;
    }
}
