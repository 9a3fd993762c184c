namespace Zelk.Engine;

public enum ClearMode
{
    Sky,
    Color,

    /// <summary>Draws over what is there, in front of it.</summary>
    Depth,
    Nothing,
}
