using System.Numerics;

namespace Zelk.UI;

/// <summary>
/// Pages in a row, of which one is seen. They change places under the finger: after the last comes the first, and the row
/// never moves by more than one of them.
/// </summary>
/// <param name="lamps">One for each page; that of the page in view is lit.</param>
sealed class Carousel(RectNode row, IReadOnlyList<RectNode> pages, IReadOnlyList<Graphic> lamps, Color lit, Color unlit)
{
    const float FadeSeconds = 0.3f;
    const float SnapSeconds = 0.4f;

    float _startDragPos;
    int _startPage;
    Tween? _snapTween;
    int _visiblePage;

    /// <summary>The first so many pages are in use.</summary>
    public int Count { get; private set; }

    /// <summary>The page at the left end of the row.</summary>
    public int Active { get; private set; }

    float Width => pages[0].Size.X;

    /// <summary>Puts a page in front at once.</summary>
    public void Show(int page, int count)
    {
        EndSnap();
        (Active, _visiblePage, Count) = (page, page, count);
        Sort();
    }

    public void BeginDrag(PointerEvent e)
    {
        EndSnap();
        (_startDragPos, _startPage) = (PointOf(e), Active);
    }

    public void Drag(PointerEvent e)
    {
        var at = (_startPage * Width) - (PointOf(e) - _startDragPos);
        var first = (int)MathF.Floor(at / Width);
        Active = Wrap(first);
        Sort();
        row.AnchoredPosition = new((first * Width) - at, 0);
        Light(Wrap(Active + Nearest()));
    }

    public void EndDrag() => Turn(Nearest());

    /// <summary>Turns a page on, for those who click instead of swiping.</summary>
    public void Next()
    {
        EndSnap();
        Light(Wrap(Active + 1));
        Turn(1);
    }

    public void Sort()
    {
        for (var i = 0; i < Count; i++)
            pages[(i + Active) % Count].SceneObject.SiblingIndex = i;
    }

    public void Snap()
    {
        _snapTween = null;
        Sort();
        row.AnchoredPosition = Vector2.Zero;
    }

    public void EndSnap()
    {
        _snapTween?.Finish();
        _snapTween = null;
    }

    void Turn(int on)
    {
        Active = Wrap(Active + on);
        _snapTween = row.AnchoredTo(new(-Width * on, 0), SnapSeconds).With(Ease.OutBounce).Then(Snap);
    }

    void Light(int page)
    {
        if (page == _visiblePage)
            return;
        if (_visiblePage < lamps.Count)
            lamps[_visiblePage].ColorTo(unlit, FadeSeconds);
        if (page < lamps.Count)
            lamps[page].ColorTo(lit, FadeSeconds);
        _visiblePage = page;
    }

    /// <summary>In units of the canvas, which may be larger or smaller than the screen's pixels.</summary>
    float PointOf(PointerEvent e) => row.Parent!.TryGetLocalPoint(e.Position, out var point) ? point.X : _startDragPos;

    int Wrap(int page) => ((page % Count) + Count) % Count;

    /// <summary>How many pages beyond the first in the row the one lies that is seen most.</summary>
    int Nearest() => (int)MathF.Round(-row.AnchoredPosition.X / Width);
}
