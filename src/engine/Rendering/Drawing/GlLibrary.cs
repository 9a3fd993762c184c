/*
 * Turns the name of an OpenGL function into its address. The system's OpenGL library is opened
 * first, and its own lookup function, where it exports one, is asked before the library's plain
 * exports. The two fields must keep their order: static initialisers run from top to bottom, and
 * FindAsk reads Library.
 */
using System.Runtime.InteropServices;

namespace Zelk.Engine.Drawing;

/// <summary>Finds OpenGL's functions where the system keeps them.</summary>
static unsafe class GlLibrary
{
    static readonly nint Library = Open();
    static readonly delegate* unmanaged<byte*, nint> Ask = FindAsk();

    public static nint Find(string name)
    {
        var found = AskFor(name);
        // Windows answers 0, 1, 2, 3 or -1 for the oldest functions, which the library itself exports.
        return found is >= -1 and <= 3 && NativeLibrary.TryGetExport(Library, name, out var exported) ? exported : found;
    }

    static nint AskFor(string name)
    {
        // Without a lookup function the answer is 0, which lies within the range that Find
        // rejects, so Find goes on to the library's exports.
        if (Ask is null)
            return 0;
        fixed (byte* text = System.Text.Encoding.ASCII.GetBytes(name + "\0"))
            return Ask(text);
    }

    static nint Open()
    {
        string[] names = OperatingSystem.IsWindows() ? ["opengl32.dll"]
            : OperatingSystem.IsMacOS() ? ["/System/Library/Frameworks/OpenGL.framework/OpenGL"]
            : ["libGL.so.1", "libGL.so"];
        foreach (var name in names)
            if (NativeLibrary.TryLoad(name, out var library))
                return library;
        throw new DllNotFoundException("OpenGL is not installed: " + string.Join(", ", names));
    }

    static delegate* unmanaged<byte*, nint> FindAsk()
    {
        foreach (var name in (string[])["wglGetProcAddress", "glXGetProcAddress"])
            if (NativeLibrary.TryGetExport(Library, name, out var found))
                return (delegate* unmanaged<byte*, nint>)found;
        return null;
    }
}
