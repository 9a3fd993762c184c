using System.Runtime.InteropServices;

namespace Zelk.Engine;

/// <summary>The system's display, without which the window library would crash.</summary>
static partial class XServer
{
    const string Library = "libX11.so.6";

    // Never closed: a virtual server starts anew when its last client leaves, and turns away whoever comes meanwhile.
    static nint display;

    public static bool Answers() => !OperatingSystem.IsLinux() || display != 0 || (display = XOpenDisplay(0)) != 0;

    [LibraryImport(Library)]
    private static partial nint XOpenDisplay(nint name);
}
