namespace Zelk.Engine;

/// <summary>How a sound fades with distance.</summary>
public enum RollOff
{
    /// <summary>Halves with every doubling of the distance, as in the open.</summary>
    Natural,

    /// <summary>Straight down to nothing at the greatest distance.</summary>
    Linear,

    /// <summary>By the source's own curve over 0 to 1 of the greatest distance.</summary>
    Curve,
}
