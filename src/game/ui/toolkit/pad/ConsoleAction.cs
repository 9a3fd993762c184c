using static Zelk.InputManager;

namespace Zelk;

/// <summary>What a button of the gamepad does while a window is up. Of several windows the one around the selected control is asked.</summary>
public sealed class ConsoleAction : Component
{
    /// <summary>A press is for one window, not also for the one that comes to light when that closes.</summary>
    static int acted;

    GamepadAction actionDown;
    EventList onEventDown = new();
    GamepadAction actionUp;
    EventList onEventUp = new();

    [NonSerialized]
    int shown;

    protected override void OnEnable() => shown = Time.Frame;

    protected override void OnStep()
    {
        if (!PadSelection.IsUsed || Time.Frame == shown || Time.Frame == acted)
            return;
        var isDown = GetKeyDown(actionDown);
        if ((!isDown && !GetKeyUp(actionUp)) || !IsAsked())
            return;
        acted = Time.Frame;
        (isDown ? onEventDown : onEventUp).Raise();
    }

    /// <summary>Buttons that float over all windows have none around them; there the window that came last is meant.</summary>
    bool IsAsked()
    {
        var near = Ui.Selected == null ? null : Ui.Selected.GetInParents<ConsoleAction>();
        return near == null ? App.Current.Scene.FindAll<ConsoleAction>().Where(x => x.Hears()).MaxBy(x => x.shown) == this : near == this;
    }

    bool Hears() => GetKeyDown(actionDown) || GetKeyUp(actionUp);
}
