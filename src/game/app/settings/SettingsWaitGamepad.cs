using static Zelk.InputManager;

namespace Zelk;

/// <summary>Asks for a sign of the gamepad that is to be played with, lest somebody without one loses the pointer.</summary>
public sealed class SettingsWaitGamepad : Component
{
    [NonSerialized]
    public OnChange? changeEvent;

    /// <summary>The button that chose the gamepad from the list is no answer yet.</summary>
    [NonSerialized]
    int shown;

    [NonSerialized]
    bool pressed;

    public delegate void OnChange(bool accept);

    public void Cancel() => Answer(false);

    protected override void OnEnable() => (shown, pressed) = (Time.Frame, false);

    protected override void OnStep()
    {
        if (Time.Frame == shown)
            return;
        if (Engine.Input.Down(KeyCode.Escape))
        {
            Cancel();
            return;
        }
        for (var button = GamepadAction.A; button <= GamepadAction.RB; button++)
        {
            pressed |= GetKeyDown(button);
            // When it is let go, lest the menu that comes next hears of it.
            if (!pressed || !GetKeyUp(button))
                continue;
            Answer(true);
            return;
        }
    }

    void Answer(bool accept)
    {
        SceneObject.SetActive(false);
        changeEvent?.Invoke(accept);
    }
}
