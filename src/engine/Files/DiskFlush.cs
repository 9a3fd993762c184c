using System.Runtime.InteropServices;

namespace Zelk.Engine;

/// <summary>Waits until a file lies on the disk, and tells when that fails. On Linux the runtime keeps such an error to itself.</summary>
static partial class DiskFlush
{
    const int Interrupted = 4;

    /// <summary>Of kinds of files that can't be waited for, and of disks that can't be written.</summary>
    static readonly int[] Unsupported = [22, 30, 95];

    public static void Flush(FileStream file)
    {
        file.Flush(flushToDisk: !OperatingSystem.IsLinux());
        if (!OperatingSystem.IsLinux())
            return;
        while (Sync(file.SafeFileHandle) != 0)
        {
            var error = Marshal.GetLastPInvokeError();
            if (Array.IndexOf(Unsupported, error) >= 0)
                return;
            if (error != Interrupted)
                throw new IOException($"The disk failed: {Marshal.GetPInvokeErrorMessage(error)}.");
        }
    }

    [LibraryImport("libc", EntryPoint = "fsync", SetLastError = true)]
    private static partial int Sync(SafeHandle file);
}
