namespace Zelk.Engine;

/// <summary>What game code asks of a phone. A desktop has all it needs, so every question is answered at once; tests set answers of their own.</summary>
public static class Machine
{
    /// <summary>Megabytes.</summary>
    public static int Memory { get; set; } = 8192;

    /// <summary>Megabytes.</summary>
    public static int GraphicsMemory => 2048;

    /// <summary>Bytes that the program holds.</summary>
    public static long MemoryInUse => Environment.WorkingSet;

    public static string GraphicsProcessor { get; set; } = "Desktop graphics";

    /// <summary>None on a desktop.</summary>
    public static Phone? Phone { get; set; }

    /// <summary>Phones count from 1.</summary>
    public static int ApiLevel => Phone?.ApiLevel ?? 0;

    public static bool HasPermission(string name) => Phone is null || Phone.Permissions.Contains(name);

    public static void Rumble(float strength, float seconds)
    {
    }

    /// <summary>Nothing is downloaded, so there is nothing to clear.</summary>
    public static bool ClearDownloads() => true;
}
