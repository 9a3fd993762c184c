namespace Zelk;

/// <summary>Lies over a slider in a list: a finger that goes up or down scrolls the list and leaves the slider alone.</summary>
public sealed class SliderProxy : Component, IPointerDown, IPointerUp, IBeginDrag, IDrag, IEndDrag
{
    Slider? _slider;

    /// <summary>Without one it is the list around the slider.</summary>
    ScrollView? _scroll;

    [NonSerialized]
    GestureAction _action;

    public enum GestureAction
    {
        Idle,
        Swiping,
        Scrolling,
    }

    public void OnPointerDown(PointerEvent e) => _action = GestureAction.Idle;

    public void OnBeginDrag(PointerEvent e) => _action = GestureAction.Idle;

    public void OnDrag(PointerEvent e)
    {
        if (_action == GestureAction.Idle)
        {
            Decide(e);
            return;
        }
        if (_action == GestureAction.Swiping && _slider != null)
            _slider.OnDrag(e);
        else if (_action == GestureAction.Scrolling && _scroll != null)
            _scroll.OnDrag(e);
    }

    public void OnEndDrag(PointerEvent e)
    {
        if (_action == GestureAction.Swiping && _slider != null)
            _slider.OnPointerUp(e);
        else if (_action == GestureAction.Scrolling && _scroll != null)
            _scroll.OnEndDrag(e);
    }

    /// <summary>A tap sets the slider to where it was.</summary>
    public void OnPointerUp(PointerEvent e)
    {
        if (_action != GestureAction.Idle || _slider == null)
            return;
        _slider.OnPointerDown(e);
        _slider.OnPointerUp(e);
    }

    protected override void OnCreate()
    {
        if (_scroll == null)
            _scroll = SceneObject.GetInParents<ScrollView>();
    }

    void Decide(PointerEvent e)
    {
        if (GestureDirection.IsSideways(e) is not { } sideways)
            return;
        _action = sideways ? GestureAction.Swiping : GestureAction.Scrolling;
        if (sideways && _slider != null)
            _slider.OnPointerDown(e);
        else if (!sideways && _scroll != null)
            _scroll.OnBeginDrag(e);
    }
}
