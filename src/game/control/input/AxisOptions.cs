namespace Zelk;

/// <summary>Where a stick can be pushed.</summary>
public enum AxisOptions
{
    Both,
    Horizontal,
    Vertical,

    /// <summary>One way at a time.</summary>
    BothFixed,
}
