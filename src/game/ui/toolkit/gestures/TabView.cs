using System.Numerics;

namespace Zelk.UI;

/// <summary>Pages side by side, of which one is seen. A swipe turns them, and after the last comes the first.</summary>
public sealed class TabView : Component, IPointerClick, IBeginDrag, IDrag, IEndDrag
{
    const float SnapSeconds = 0.4f;
    const float FadeSeconds = 0.3f;

    RectNode[] _pages = [];

    /// <summary>One for each page.</summary>
    Graphic[] _indicators = [];

    /// <summary>Holds the pages in a row.</summary>
    RectNode _container = null!;

    Color _activeIndication = Color.White;
    Color _inactiveIndication = Color.White;

    /// <summary>What a click on each page does.</summary>
    EventList[] _onClick = [];

    RectNode _viewport = null!;

    /// <summary>At the left end of the row.</summary>
    [NonSerialized]
    int _activePage;

    /// <summary>Its indicator is lit.</summary>
    [NonSerialized]
    int _visiblePage;

    [NonSerialized]
    Vector2 _startDragPos;

    [NonSerialized]
    int _startPage;

    [NonSerialized]
    Tween? _snapTween;

    /// <summary>The first so many pages are in use.</summary>
    [NonSerialized]
    int _activeTabsCount;

    /// <summary>Told the page as soon as the player has chosen it.</summary>
    [field: NonSerialized]
    public Action<int>? TabChanged { get; set; }

    float PageWidth => _pages[0].Size.X;

    bool CanSwipe => _pages.Length > 0 && _activeTabsCount > 1 && MathF.Abs(_viewport.Size.X - _container.Size.X) > 0.01f;

    public void Activate(int index, int count)
    {
        EndSnap();
        (_activePage, _visiblePage, _activeTabsCount) = (index, index, count);
        Invalidate();
    }

    public void Invalidate()
    {
        InvalidateTabsIndicator();
        if (_pages.Length == 0 || _activeTabsCount == 0)
            return;
        foreach (var page in _pages)
            page.Size = _pages[0].Size;
        SortItems();
        _visiblePage = _activePage;
    }

    public void InvalidateTabsIndicator()
    {
        for (var i = 0; i < _indicators.Length; i++)
        {
            var shown = _activeTabsCount != 1 && i < _activeTabsCount;
            _indicators[i].SceneObject.SetActive(shown);
            if (shown)
                _indicators[i].Color = i == _activePage ? _activeIndication : _inactiveIndication;
        }
    }

    /// <summary>Turns one page on, for those who click instead of swiping.</summary>
    public void Next()
    {
        if (!CanSwipe)
            return;
        EndSnap();
        Light((_activePage + 1) % _activeTabsCount);
        Turn(1);
    }

    public void OnPointerClick(PointerEvent e)
    {
        if (!e.Dragging && e.Button == 0 && _activePage < _onClick.Length)
            _onClick[_activePage].Raise();
    }

    public void OnBeginDrag(PointerEvent e)
    {
        if (_pages.Length == 0 || _activeTabsCount <= 1)
            return;
        EndSnap();
        (_startDragPos, _startPage) = (PointOf(e), _activePage);
    }

    public void OnDrag(PointerEvent e)
    {
        if (!CanSwipe)
            return;
        var at = (_startPage * PageWidth) - (PointOf(e).X - _startDragPos.X);
        var first = (int)MathF.Floor(at / PageWidth);
        _activePage = Wrap(first);
        SortItems();
        _container.AnchoredPosition = new((first * PageWidth) - at, 0);
        Light(Wrap(_activePage + Nearest()));
    }

    public void OnEndDrag(PointerEvent e)
    {
        if (CanSwipe)
            Turn(Nearest());
    }

    protected override void OnEnable() => Invalidate();

    protected override void OnDisable() => EndSnap();

    Vector2 PointOf(PointerEvent e) => _viewport.TryGetLocalPoint(e.Position, out var point) ? point : _startDragPos;

    int Wrap(int page) => ((page % _activeTabsCount) + _activeTabsCount) % _activeTabsCount;

    /// <summary>How many pages beyond the first in the row the one lies that is seen most.</summary>
    int Nearest() => (int)MathF.Round(-_container.AnchoredPosition.X / PageWidth);

    void Turn(int pages)
    {
        _activePage = Wrap(_activePage + pages);
        _snapTween = _container.AnchoredTo(new(-PageWidth * pages, 0), SnapSeconds).With(Ease.OutBounce).Then(Snap);
        TabChanged?.Invoke(_activePage);
    }

    void EndSnap()
    {
        _snapTween?.Finish();
        _snapTween = null;
    }

    void Snap()
    {
        _snapTween = null;
        SortItems();
        _container.AnchoredPosition = Vector2.Zero;
    }

    void SortItems()
    {
        for (var i = 0; i < _activeTabsCount; i++)
            _pages[(i + _activePage) % _activeTabsCount].SceneObject.SiblingIndex = i;
    }

    void Light(int page)
    {
        if (_visiblePage == page)
            return;
        if (_visiblePage < _indicators.Length)
            _indicators[_visiblePage].ColorTo(_inactiveIndication, FadeSeconds);
        if (page < _indicators.Length)
            _indicators[page].ColorTo(_activeIndication, FadeSeconds);
        _visiblePage = page;
    }
}
