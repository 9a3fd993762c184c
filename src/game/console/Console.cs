namespace Zelk;

/// <summary>Where developers give the running game orders.</summary>
public sealed class Console
{
    /// <summary>In debug builds nothing hurts the player.</summary>
    public static readonly ConsoleVariable<bool> godMode = new();

    /// <summary>It is open, and keys go to it.</summary>
    public bool IsActive { get; private set; }

    public void Toggle() => IsActive = !IsActive;
}
