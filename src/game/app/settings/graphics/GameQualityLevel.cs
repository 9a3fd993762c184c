namespace Zelk;

/// <summary>The levels of quality by name.</summary>
public enum GameQualityLevel
{
    Fastest,
    Fast,
    Simple,
    Good,
    Beautiful,
    Fantastic,
}
