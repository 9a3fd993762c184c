namespace Zelk;

/// <summary>Takes a whole gesture of the pointer, from the begin of a drag to its end, and clicks. The base of all that is swiped, which does nothing by itself.</summary>
public class FullDragHandler : Component, IBeginDrag, IDrag, IEndDrag, IPointerClick
{
    public virtual void OnBeginDrag(PointerEvent e)
    {
    }

    public virtual void OnDrag(PointerEvent e)
    {
    }

    public virtual void OnEndDrag(PointerEvent e)
    {
    }

    public virtual void OnPointerClick(PointerEvent e)
    {
    }
}
