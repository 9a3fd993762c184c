using System.Runtime.InteropServices;

namespace Zelk.Engine.Drawing;

/// <summary>
/// Where the processor draws, the driver borrows the same megabytes in every frame. The C library returns them to the
/// system each time, and getting the pages back took a third of a frame of the camp.
/// </summary>
static partial class DriverMemory
{
    const int TrimThreshold = -1;
    const int MapThreshold = -3;

    /// <summary>Lets the program keep as much free memory as frames borrow. Larger pieces are still returned at once.</summary>
    public static void Keep()
    {
        if (!OperatingSystem.IsLinux())
            return;
        try
        {
            _ = SetOption(TrimThreshold, 64 << 20);
            _ = SetOption(MapThreshold, 4 << 20);
        }
        catch (EntryPointNotFoundException)
        {
            // Other C libraries have rules of their own.
        }
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);
}
