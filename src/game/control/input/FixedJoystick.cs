namespace Zelk;

/// <summary>Stays where it was put.</summary>
public sealed class FixedJoystick : Joystick;
