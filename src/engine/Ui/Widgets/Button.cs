namespace Zelk.Engine;

public class Button : Selectable, IPointerClick, ISubmit
{
    public EventList OnClick { get; set; } = new();

    protected override bool Sinks => true;

    public virtual void OnPointerClick(PointerEvent e)
    {
        if (e.Button == 0)
            Click();
    }

    public virtual void OnSubmit(UiEvent e) => Click();

    /// <summary>Does what a click does, if the button is not closed off.</summary>
    public void Click()
    {
        if (Interactable && IsActive)
            OnClick.Raise();
    }
}
