namespace Zelk.Engine;

/// <summary>How a control or a cell stands towards the player.</summary>
public enum FrameState
{
    Normal,
    Highlighted,
    Pressed,
    Selected,
    Disabled,

    /// <summary>A thing can be dropped here.</summary>
    Accepts,

    /// <summary>A thing cannot be dropped here.</summary>
    Refuses,
    Empty,
}
