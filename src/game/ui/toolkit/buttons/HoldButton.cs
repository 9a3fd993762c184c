namespace Zelk;

/// <summary>Tells when it is held and when no more. For windows of add-ons.</summary>
public sealed class HoldButton : Component, IPointerDown, IPointerUp, IPointerLeave
{
    [NonSerialized]
    bool _hold;

    public EventList<bool> OnHold { get; set; } = new();

    public void OnPointerDown(PointerEvent e) => Hold(true);

    public void OnPointerUp(PointerEvent e) => Hold(false);

    public void OnPointerLeave(PointerEvent e) => Hold(false);

    protected override void OnDisable() => Hold(false);

    void Hold(bool held)
    {
        if (_hold == held)
            return;
        _hold = held;
        OnHold.Raise(held);
    }
}
