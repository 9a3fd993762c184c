namespace Zelk;

/// <summary>The pictures of a gamepad's buttons, in the order in which a layout lists them.</summary>
public enum ConsoleButton
{
    A,
    B,
    X,
    Y,
    DpadLeft,
    DpadRight,
    DpadUp,
    DpadDown,
    RB,
    LB,
    RT,
    LT,
    Menu,
    LeftJoyButton,
    RightJoyButton,
    LBRB,
    LTRT,
    Back,
    LeftAxis,
    LeftAxisV,
    RightAxis,
    RightAxisV,
    DpadH,
    DpadV,
}
