using Zelk.UI;

namespace Zelk;

/// <summary>
/// A small carousel of pages on the play screen: swiped sideways they follow one another in a ring, and a click
/// opens what the one in front stands for.
/// </summary>
public sealed class MinimapNavigate : FullDragHandler
{
    RectNode[] _pages = [];
    Graphic[] _indicators = [];
    RectNode _container = null!;
    Color _activeIndication = Color.White;
    Color _inactiveIndication = Color.White;
    EventList[] _onClick = [];

    /// <summary>In front at first.</summary>
    int _activePage;

    [NonSerialized]
    Carousel? _carousel;

    bool CanSwipe => _pages.Length > 1;

    public override void OnBeginDrag(PointerEvent e)
    {
        if (!CanSwipe)
            return;
        Ui.Selected = SceneObject;
        _carousel!.BeginDrag(e);
    }

    public override void OnDrag(PointerEvent e)
    {
        if (CanSwipe)
            _carousel!.Drag(e);
    }

    public override void OnEndDrag(PointerEvent e)
    {
        if (CanSwipe)
            _carousel!.EndDrag();
    }

    public override void OnPointerClick(PointerEvent e)
    {
        if (!e.Dragging)
            Show(_carousel!.Active);
    }

    /// <summary>Opens what a page stands for.</summary>
    public void Show(int i)
    {
        if (i >= 0 && i < _onClick.Length)
            _onClick[i].Raise();
    }

    protected override void OnEnable()
    {
        _carousel ??= new(_container, _pages, _indicators, _activeIndication, _inactiveIndication);
        if (!CanSwipe)
            return;
        foreach (var page in _pages)
            page.Size = _pages[0].Size;
        _carousel.Show(_carousel.Count == 0 ? _activePage : _carousel.Active, _pages.Length);
        if (_carousel.Active < _indicators.Length)
            _indicators[_carousel.Active].Color = _activeIndication;
    }
}
