namespace Zelk.UI.Utils;

/// <summary>Lets a list scroll although the drag began on a button in it. For cells of add-ons that take every gesture.</summary>
public sealed class ScrollableButtonDragFixer : Component, IBeginDrag, IDrag, IEndDrag, IWheel
{
    ScrollView? _scroll;

    public void SetScrollRect(ScrollView? scroll) => _scroll = scroll;

    public void OnBeginDrag(PointerEvent e)
    {
        if (_scroll != null)
            _scroll.OnBeginDrag(e);
    }

    public void OnDrag(PointerEvent e)
    {
        if (_scroll != null)
            _scroll.OnDrag(e);
    }

    public void OnEndDrag(PointerEvent e)
    {
        if (_scroll != null)
            _scroll.OnEndDrag(e);
    }

    public void OnWheel(PointerEvent e)
    {
        if (_scroll != null)
            _scroll.OnWheel(e);
    }
}
