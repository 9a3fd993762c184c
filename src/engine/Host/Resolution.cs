namespace Zelk.Engine;

/// <summary>A size that a display offers, and how often it shows a new picture a second.</summary>
public readonly record struct Resolution(int Width, int Height, int Rate = 60);
