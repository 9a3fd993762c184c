namespace Zelk;

/// <summary>Hands a gesture to a list: what an add-on gives to a DragProxy for its upright ones.</summary>
public sealed class ScrollDragProxy : FullDragHandler
{
    ScrollView _scroll = null!;

    public override void OnBeginDrag(PointerEvent e) => _scroll.OnBeginDrag(e);

    public override void OnDrag(PointerEvent e) => _scroll.OnDrag(e);

    public override void OnEndDrag(PointerEvent e) => _scroll.OnEndDrag(e);
}
