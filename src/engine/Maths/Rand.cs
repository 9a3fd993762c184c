namespace Zelk.Engine;

/// <summary>The one generator that the whole game draws from. The same seed gives the same draws in every run.</summary>
public static class Rand
{
    public static ulong State { get; set; } = (ulong)Environment.TickCount64;

    public static void Seed(int seed) => State = (ulong)seed;

    /// <summary>From the lower bound up to, but not including, the upper one.</summary>
    public static int Range(int min, int max)
    {
        if (min == max)
            return min;
        if (min > max)
            return (int)(min - (long)(Next() % (ulong)((long)min - max)));
        return (int)(min + (long)(Next() % (ulong)((long)max - min)));
    }

    /// <summary>Both bounds included.</summary>
    public static float Range(float min, float max) => min + ((max - min) * Value);

    /// <summary>0 to 1, both included.</summary>
    public static float Value => (Next() >> 40) / (float)((1 << 24) - 1);

    static ulong Next()
    {
        State += 0x9e3779b97f4a7c15;
        var z = State;
        z = (z ^ (z >> 30)) * 0xbf58476d1ce4e5b9;
        z = (z ^ (z >> 27)) * 0x94d049bb133111eb;
        return z ^ (z >> 31);
    }
}
