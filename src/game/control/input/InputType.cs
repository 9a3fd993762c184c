namespace Zelk;

/// <summary>What the player holds. Stored by number.</summary>
public enum InputType
{
    KeyMouse,
    Xbox,
    PS4,
    Steam,
    PS4_BT,
}
