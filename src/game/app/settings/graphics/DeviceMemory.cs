namespace Zelk;

/// <summary>Small devices are told apart by their memory.</summary>
static class DeviceMemory
{
    /// <param name="least">Megabytes up to which there is little.</param>
    /// <param name="enough">Megabytes above which nothing has to be saved.</param>
    public static (bool IsLow, bool IsMiddle) Classify(int least, int enough) => Machine.Memory > enough ? (false, false) : Machine.Memory <= least ? (true, false) : (false, true);
}
