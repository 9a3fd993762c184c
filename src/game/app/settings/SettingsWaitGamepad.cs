namespace Zelk;

/// <summary>Asks for a sign of the gamepad that is to be played with, lest somebody without one loses the pointer.</summary>
public sealed class SettingsWaitGamepad : Component
{
    [NonSerialized]
    public OnChange? changeEvent;

    public delegate void OnChange(bool accept);

    public void Cancel() => Answer(false);

    protected override void OnStep()
    {
        if (InputManager.GetKeyDown(InputManager.GamepadAction.A))
            Answer(true);
    }

    void Answer(bool accept)
    {
        changeEvent?.Invoke(accept);
        SceneObject.SetActive(false);
    }
}
