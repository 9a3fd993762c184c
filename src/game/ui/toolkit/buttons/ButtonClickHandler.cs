namespace Zelk;

/// <summary>Does something else for each button of the mouse. For windows of add-ons.</summary>
public sealed class ButtonClickHandler : Component, IPointerClick
{
    EventList leftClick = new();
    EventList middleClick = new();
    EventList rightClick = new();

    public void OnPointerClick(PointerEvent e) => (e.Button switch { 0 => leftClick, 1 => rightClick, _ => middleClick }).Raise();
}
