namespace Zelk.Engine;

public enum InputAxis
{
    /// <summary>Mouse movement; one unit is about fifteen pixels.</summary>
    MouseX,
    MouseY,

    /// <summary>A notch of the wheel is 0.1.</summary>
    MouseWheel,
    LeftStickX,
    LeftStickY,
    RightStickX,
    RightStickY,
    PadX,
    PadY,
    LeftTrigger,
    RightTrigger,
}
