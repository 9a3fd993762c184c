namespace Zelk;

/// <summary>How a surface lies over what is behind it.</summary>
public enum BlendMode
{
    Opaque,
    Cutout,
    Fade,
    Transparent,
}
