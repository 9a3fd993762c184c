namespace Zelk.Engine;

// A component that implements one of these takes events of that kind for its object and for all below it.

public interface IPointerEnter
{
    void OnPointerEnter(PointerEvent e);
}

public interface IPointerLeave
{
    void OnPointerLeave(PointerEvent e);
}

public interface IPointerDown
{
    void OnPointerDown(PointerEvent e);
}

/// <summary>Comes to the object that took the press, wherever the pointer is by then.</summary>
public interface IPointerUp
{
    void OnPointerUp(PointerEvent e);
}

public interface IPointerClick
{
    void OnPointerClick(PointerEvent e);
}

/// <summary>Comes with the press: the time to say how a drag shall begin.</summary>
public interface IPotentialDrag
{
    void OnPotentialDrag(PointerEvent e);
}

public interface IBeginDrag
{
    void OnBeginDrag(PointerEvent e);
}

public interface IDrag
{
    void OnDrag(PointerEvent e);
}

public interface IEndDrag
{
    void OnEndDrag(PointerEvent e);
}

public interface IWheel
{
    void OnWheel(PointerEvent e);
}

public interface ISelect
{
    void OnSelect(UiEvent e);
}

public interface IDeselect
{
    void OnDeselect(UiEvent e);
}

/// <summary>The confirming key or button, on the selected object.</summary>
public interface ISubmit
{
    void OnSubmit(UiEvent e);
}
