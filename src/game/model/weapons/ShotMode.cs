namespace Zelk;

/// <summary>How a weapon is used next.</summary>
public enum ShotMode
{
    Single,
    Aimed,
    Burst,
    Reload,

    /// <summary>Clearing a jam.</summary>
    Jam,
}
