namespace Zelk.Engine;

/// <summary>How far the mouse may go.</summary>
public enum CursorLock
{
    Free,

    /// <summary>It stays in the middle of the screen; only its movement counts.</summary>
    Locked,

    /// <summary>It cannot leave the window.</summary>
    Confined,
}
