namespace Zelk;

// A press takes the item along; the right button asks what can be done with it.
public partial class InventorySlot
{
    [NonSerialized]
    bool _drag;

    [NonSerialized]
    bool _menu;

    /// <summary>The item is on its way. Whatever empties or hides the cell meanwhile ends that.</summary>
    internal bool IsDragged => _drag;

    internal bool HasMenuOpen => _menu;

    /// <summary>Fingers tap, rest and swipe; a mouse presses.</summary>
    bool TakesGestures => _gestureHandler != null && TouchPlay.IsUsed;

    public virtual void OnPointerDown(PointerEvent e)
    {
        if (!CanDrag || TakesGestures || e.Button > 1)
            return;
        if (e.Button == 0 && IsSecondPress(e))
            OnDoubleClick();
        else
            OnMouseDown(e.Button == 0);
        if (_slotInfoPhone != null)
            _slotInfoPhone.ShowInfo();
    }

    /// <summary>From a part of the cell that has made sure already what a finger wants.</summary>
    internal void TakePress(PointerEvent e)
    {
        if (TakesGestures)
            OnLongPress();
        else
            OnPointerDown(e);
    }

    public virtual void OnPointerUp(PointerEvent e)
    {
        if (!CanDrag || e.Button > 1)
            return;
        OnMouseUp(e.Button == 0);
        if (_slotInfoPhone != null)
            _slotInfoPhone.HideInfo();
    }

    public virtual void OnScroll(PointerEvent e)
    {
        if (CanDrag && !TakesGestures && _scroll != null)
            _scroll.OnWheel(e);
    }

    public virtual void OnPointerEnter(PointerEvent e)
    {
    }

    public virtual void OnPointerExit(PointerEvent e)
    {
    }

    void IWheel.OnWheel(PointerEvent e) => OnScroll(e);

    void IPointerLeave.OnPointerLeave(PointerEvent e) => OnPointerExit(e);

    /// <param name="drag">Takes the item along; otherwise its menu opens.</param>
    public void OnMouseDown(bool drag)
    {
        if (_item is null)
            return;
        if (!drag)
        {
            _menu = true;
            Game.World.HUD.BeginItemMenu(this);
            return;
        }
        if (_drag)
            return;
        _drag = true;
        SetShown(CountText, false);
        Image.Color = GetImageColor();
        Game.World.HUD.BeginItemDrag(this);
        if (_scroll == null)
            return;
        _scroll.Stop();
        _scroll.Enabled = false;
    }

    public void OnMouseUp(bool drag)
    {
        if (drag && _drag)
        {
            PutBack();
            if (Game.World.HUD.EndItemDrag(this))
                OnItemDragged(this);
        }
        if (!_menu)
            return;
        _menu = false;
        Game.World.HUD.EndItemMenu(this);
    }

    protected override void OnFocus(bool focused)
    {
        if (focused)
            return;
        OnMouseUp(true);
    }

    /// <summary>The item was never anywhere else, so there is nothing to give back. The interface sees that the drag is over.</summary>
    protected override void OnDisable()
    {
        if (_drag)
            PutBack();
        _menu = false;
    }

    /// <summary>The cell looks again as it did before its item was taken along.</summary>
    void PutBack()
    {
        _drag = false;
        SetShown(CountText, true);
        SetTexts(true);
        Image.Color = GetImageColor();
        SetShown(_scroll, true);
    }
}
