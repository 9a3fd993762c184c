namespace Zelk.Engine;

/// <summary>Random numbers in an order that hangs on the state alone.</summary>
public sealed class Draws
{
    public ulong State { get; set; } = (ulong)Environment.TickCount64;

    /// <summary>0 to 1, both included.</summary>
    public float Value => (Next() >> 40) / (float)((1 << 24) - 1);

    public void Seed(int seed) => State = (ulong)seed;

    /// <summary>From the lower bound up to, but not including, the upper one.</summary>
    public int Range(int min, int max)
    {
        if (min == max)
            return min;
        if (min > max)
            return (int)(min - (long)(Next() % (ulong)((long)min - max)));
        return (int)(min + (long)(Next() % (ulong)((long)max - min)));
    }

    /// <summary>Both bounds included.</summary>
    public float Range(float min, float max) => min + ((max - min) * Value);

    ulong Next()
    {
        State += 0x9e3779b97f4a7c15;
        var z = State;
        z = (z ^ (z >> 30)) * 0xbf58476d1ce4e5b9;
        z = (z ^ (z >> 27)) * 0x94d049bb133111eb;
        return z ^ (z >> 31);
    }
}
