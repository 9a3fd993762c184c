using static Zelk.InputManager;

namespace Zelk;

/// <summary>Clicks once a button of the gamepad has been held for a while, so that nothing grave happens by mistake.</summary>
public sealed class ButtonHoldScript : Component
{
    /// <summary>Seconds.</summary>
    float time = 1;
    GamepadAction button;

    /// <summary>Fills up meanwhile.</summary>
    Picture? image;
    CanUseButtonScript? condition;
    EventList onClick = new();

    [NonSerialized]
    float currentProgress;

    [NonSerialized]
    bool pressed;

    [NonSerialized]
    double pressTime;

    public void SetProgress(float t)
    {
        if (MathF.Abs(t - currentProgress) < 1e-5f)
            return;
        currentProgress = t;
        if (image != null)
            image.FillAmount = t;
    }

    protected override void OnStart() => SetProgress(0);

    protected override void OnStep()
    {
        if (!PadSelection.IsUsed || !GetKey(button) || Game.World.HUD.HasModal || (condition != null && !condition.CanUse()))
        {
            pressed = false;
            SetProgress(0);
            return;
        }
        if (!pressed)
            (pressed, pressTime) = (true, Time.RealNow);
        // Full, it has clicked, and waits to be let go.
        if (currentProgress >= 1)
            return;
        SetProgress(Maths.Clamp01((float)(Time.RealNow - pressTime) / time));
        if (currentProgress >= 1)
            onClick.Raise();
    }
}
