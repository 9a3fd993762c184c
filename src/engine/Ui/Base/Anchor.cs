namespace Zelk.Engine;

/// <summary>Where a rectangle holds on to its parent: at a point, or stretched between two edges.</summary>
public enum Anchor
{
    Center,
    TopLeft,
    Top,
    TopRight,
    Left,
    Right,
    BottomLeft,
    Bottom,
    BottomRight,

    /// <summary>Follows all four edges of the parent.</summary>
    Fill,
    FillTop,
    FillBottom,
    FillLeft,
    FillRight,
}
