using System.Runtime.InteropServices;

namespace Zelk.Engine;

/// <summary>The system's display, without which the window library would crash.</summary>
static partial class XServer
{
    const string Library = "libX11.so.6";

    public static bool Answers()
    {
        if (!OperatingSystem.IsLinux())
            return true;
        var display = XOpenDisplay(0);
        if (display != 0)
            XCloseDisplay(display);
        return display != 0;
    }

    [LibraryImport(Library)]
    private static partial nint XOpenDisplay(nint name);

    [LibraryImport(Library)]
    private static partial int XCloseDisplay(nint display);
}
