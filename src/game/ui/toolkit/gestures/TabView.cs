namespace Zelk.UI;

/// <summary>Pages side by side, of which one is seen. A swipe turns them, and after the last comes the first.</summary>
public sealed class TabView : Component, IPointerClick, IBeginDrag, IDrag, IEndDrag
{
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

    [NonSerialized]
    Carousel? _carousel;

    /// <summary>Told the page as soon as the player has chosen it.</summary>
    [field: NonSerialized]
    public Action<int>? TabChanged { get; set; }

    Carousel Carousel => _carousel ??= new(_container, _pages, _indicators, _activeIndication, _inactiveIndication);

    bool CanSwipe => _pages.Length > 0 && Carousel.Count > 1 && MathF.Abs(_viewport.Size.X - _container.Size.X) > 0.01f;

    public void Activate(int index, int count)
    {
        Carousel.Show(index, count);
        Invalidate();
    }

    public void Invalidate()
    {
        InvalidateTabsIndicator();
        if (_pages.Length == 0 || Carousel.Count == 0)
            return;
        foreach (var page in _pages)
            page.Size = _pages[0].Size;
        Carousel.Show(Carousel.Active, Carousel.Count);
    }

    public void InvalidateTabsIndicator()
    {
        for (var i = 0; i < _indicators.Length; i++)
        {
            var shown = Carousel.Count != 1 && i < Carousel.Count;
            _indicators[i].SceneObject.SetActive(shown);
            if (shown)
                _indicators[i].Color = i == Carousel.Active ? _activeIndication : _inactiveIndication;
        }
    }

    /// <summary>Turns one page on, for those who click instead of swiping.</summary>
    public void Next()
    {
        if (!CanSwipe)
            return;
        Carousel.Next();
        TabChanged?.Invoke(Carousel.Active);
    }

    public void OnPointerClick(PointerEvent e)
    {
        if (!e.Dragging && e.Button == 0 && Carousel.Active < _onClick.Length)
            _onClick[Carousel.Active].Raise();
    }

    public void OnBeginDrag(PointerEvent e)
    {
        if (_pages.Length > 0 && Carousel.Count > 1)
            Carousel.BeginDrag(e);
    }

    public void OnDrag(PointerEvent e)
    {
        if (CanSwipe)
            Carousel.Drag(e);
    }

    public void OnEndDrag(PointerEvent e)
    {
        if (!CanSwipe)
            return;
        Carousel.EndDrag();
        TabChanged?.Invoke(Carousel.Active);
    }

    protected override void OnEnable() => Invalidate();

    protected override void OnDisable() => Carousel.EndSnap();
}
