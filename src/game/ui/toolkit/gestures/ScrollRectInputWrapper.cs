namespace Mobile.Game.UI.Utils;

/// <summary>Unseen, it catches what is meant for a list, and can keep drags from it. For add-ons that lay something over a list.</summary>
public sealed class ScrollRectInputWrapper : PointerArea, IPotentialDrag, IBeginDrag, IDrag, IEndDrag, IWheel, IPointerClick
{
    ScrollView _target = null!;
    bool _inputEnabled;

    public EventList OnClickEvent { get; set; } = new();

    public void SetDragEnabled(bool dragEnabled) => _inputEnabled = dragEnabled;

    public void OnPotentialDrag(PointerEvent e)
    {
        if (!_inputEnabled)
            return;
        e.UseDragThreshold = true;
        _target.OnPotentialDrag(e);
    }

    public void OnBeginDrag(PointerEvent e)
    {
        if (_inputEnabled)
            _target.OnBeginDrag(e);
    }

    public void OnDrag(PointerEvent e)
    {
        if (_inputEnabled)
            _target.OnDrag(e);
    }

    public void OnEndDrag(PointerEvent e)
    {
        if (_inputEnabled)
            _target.OnEndDrag(e);
    }

    public void OnWheel(PointerEvent e) => _target.OnWheel(e);

    public void OnPointerClick(PointerEvent e)
    {
        if (!e.Dragging)
            OnClickEvent.Raise();
    }
}
