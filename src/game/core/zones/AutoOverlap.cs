namespace Zelk;

/// <summary>A building whose shell vanishes while somebody of the party is inside. None does so yet.</summary>
public sealed class AutoOverlap : Component
{
    /// <summary>The shell hides what is inside.</summary>
    public bool OverlapInsideObjects => false;
}
