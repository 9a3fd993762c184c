using Zelk.UI.Utils;

namespace Zelk;

/// <summary>A part of the body in the menu for aimed shots.</summary>
public sealed class AimItemBtnHUD : RingEntry
{
    public CharacterComponent.Aim aimType;

    public int controllerIdx;

    /// <summary>The press that began or came here has ended here.</summary>
    [NonSerialized]
    internal bool _upCalled;

    EventTriggers? _eventTrigger;

    public void ControllerSelect()
    {
    }

    public void ControllerDeselect()
    {
    }

    protected override void OnStart()
    {
        base.OnStart();
        if (_eventTrigger == null)
            _eventTrigger = Get<EventTriggers>();
        if (_eventTrigger == null)
            return;
        UIHelper.AddEventTriggerEntry(_eventTrigger, UiEventKind.PointerUp, _ => _upCalled = true);
        UIHelper.AddEventTriggerEntry(_eventTrigger, UiEventKind.PointerEnter, Enter);
        UIHelper.AddEventTriggerEntry(_eventTrigger, UiEventKind.PointerLeave, Leave);
    }

    /// <summary>A finger that slides here presses this entry from now on.</summary>
    void Enter(PointerEvent e) => e.Entered = e.Pressed = e.Dragged = _go;

    void Leave(PointerEvent e)
    {
        e.Pressed = e.Entered = e.Dragged = null;
        e.Used = _upCalled = false;
    }
}
