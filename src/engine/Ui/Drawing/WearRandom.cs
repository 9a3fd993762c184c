namespace Zelk.Engine;

/// <summary>Numbers from 0 to 1 that are the same for the same seed, so that a panel keeps its scratches.</summary>
sealed class WearRandom(int seed)
{
    int state = seed;

    public float Next()
    {
        state = unchecked(((state ^ (int)((uint)state >> 15)) * (int)2246822519u) + 374761393);
        return (uint)(state ^ (int)((uint)state >> 13)) / 4294967296f;
    }
}
