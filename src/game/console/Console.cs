namespace Zelk;

/// <summary>Where developers give the running game orders.</summary>
public sealed class Console
{
    /// <summary>In debug builds nothing hurts the player.</summary>
    public static readonly ConsoleVariable<bool> godMode = new();
}
