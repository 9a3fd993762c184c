namespace Zelk;

/// <summary>Throws in which luck and skill have no say.</summary>
public static class Dice
{
    /// <summary>Both ends may fall.</summary>
    public static int GetDice(int min, int max) => Rand.Range(min, max + 1);

    public static bool GetDiceBool() => Rand.Range(0, 2) == 0;

    /// <summary>True in so many of so many cases.</summary>
    public static bool GetDiceBool(int min, int max) => Rand.Range(0, max) < min;
}
