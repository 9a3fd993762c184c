using System.Numerics;

namespace Zelk;

/// <summary>
/// A small carousel of pages on the play screen: swiped sideways they follow one another in a ring, and a click
/// opens what the one in front stands for.
/// </summary>
public sealed class MinimapNavigate : FullDragHandler
{
    const float FadeSeconds = 0.3f;
    const float SnapSeconds = 0.4f;

    RectNode[] _pages = [];
    Graphic[] _indicators = [];
    RectNode _container = null!;
    Color _activeIndication = Color.White;
    Color _inactiveIndication = Color.White;
    EventList[] _onClick = [];
    int _activePage;

    [NonSerialized]
    int _visiblePage;

    [NonSerialized]
    Vector2 _startDragPos;

    [NonSerialized]
    int _startPage;

    [NonSerialized]
    Tween? _snapTween;

    float Width => _pages[0].Size.X;

    public override void OnBeginDrag(PointerEvent e)
    {
        if (_pages.Length < 2)
            return;
        Ui.Selected = SceneObject;
        _snapTween?.Finish();
        _snapTween = null;
        _startDragPos = ToUnits(e.Position);
        _startPage = _activePage;
    }

    public override void OnDrag(PointerEvent e)
    {
        if (_pages.Length < 2)
            return;
        var (moved, width) = (ToUnits(e.Position).X - _startDragPos.X, Width);
        _activePage = Wrap((int)MathF.Floor(((width * _startPage) - moved) / width));
        _container.AnchoredPosition = new Vector2(moved > 0 ? -(width - (moved % width)) : moved % width, 0);
        SortItems();
        ShowIndicator(Wrap(PagesPast(_container.AnchoredPosition.X) + _activePage));
    }

    public override void OnEndDrag(PointerEvent e)
    {
        if (_pages.Length < 2)
            return;
        var past = PagesPast(_container.AnchoredPosition.X);
        _activePage = Wrap(past + _activePage);
        _snapTween = _container.AnchoredTo(new Vector2(-past * Width, 0), SnapSeconds).With(Ease.OutBounce).Then(Snap);
    }

    public override void OnPointerClick(PointerEvent e)
    {
        if (!e.Dragging)
            Show(_activePage);
    }

    /// <summary>Brings the active page to the front, and the others behind it in their order.</summary>
    public void SortItems()
    {
        for (var i = 0; i < _pages.Length; i++)
            _pages[(i + _activePage) % _pages.Length].SceneObject.SiblingIndex = i;
    }

    public void Snap()
    {
        _snapTween = null;
        SortItems();
        _container.AnchoredPosition = Vector2.Zero;
    }

    /// <summary>Opens what a page stands for.</summary>
    public void Show(int i)
    {
        if (i >= 0 && i < _onClick.Length)
            _onClick[i].Raise();
    }

    protected override void OnEnable()
    {
        if (_pages.Length < 2)
            return;
        foreach (var page in _pages)
            page.Size = _pages[0].Size;
        SortItems();
        ShowIndicator(_activePage);
    }

    int Wrap(int page) => ((page % _pages.Length) + _pages.Length) % _pages.Length;

    /// <summary>How many pages, none or one, the strip has gone on from the first.</summary>
    int PagesPast(float x) => (int)MathF.Round((Width - MathF.Abs(Width + x)) / Width);

    void ShowIndicator(int page)
    {
        if (_visiblePage < _indicators.Length && page != _visiblePage)
            _indicators[_visiblePage].ColorTo(_inactiveIndication, FadeSeconds);
        if (page < _indicators.Length)
            _indicators[page].ColorTo(_activeIndication, FadeSeconds);
        _visiblePage = page;
    }

    /// <summary>The canvas may be larger or smaller than the screen's pixels.</summary>
    Vector2 ToUnits(Vector2 screen) => _container.Parent!.TryGetLocalPoint(screen, out var point) ? point : screen;
}
