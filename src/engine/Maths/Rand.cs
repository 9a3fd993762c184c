namespace Zelk.Engine;

/// <summary>The dice of the rules, which the whole game shares. The same seed gives the same draws in every run.</summary>
public static class Rand
{
    static readonly Draws Rules = new();

    /// <summary>For what is only heard or seen: sounds, shouts, lamps, looks. However much is drawn here, the next shot hits or misses as it would have.</summary>
    public static Draws ForShow { get; } = new();

    public static ulong State
    {
        get => Rules.State;
        set => Rules.State = value;
    }

    /// <summary>0 to 1, both included.</summary>
    public static float Value => Rules.Value;

    public static void Seed(int seed) => Rules.Seed(seed);

    /// <summary>From the lower bound up to, but not including, the upper one.</summary>
    public static int Range(int min, int max) => Rules.Range(min, max);

    /// <summary>Both bounds included.</summary>
    public static float Range(float min, float max) => Rules.Range(min, max);
}
