using System.Diagnostics;
using System.Reflection;

namespace Zelk.Engine;

/// <summary>Libraries that a player adds. Both calls throw when the file is none.</summary>
public static class CodeLibrary
{
    /// <summary>The title it declares, else the file's name. Nothing of the library runs or stays loaded.</summary>
    public static string ReadTitle(string file)
    {
        AssemblyName.GetAssemblyName(file);
        return FileVersionInfo.GetVersionInfo(file).FileDescription is { Length: > 0 } title ? title.Trim() : Path.GetFileNameWithoutExtension(file);
    }

    /// <summary>Loads the library and gives its classes of that name, in whatever namespace.</summary>
    public static Type[] Load(string file, string className) =>
        [.. Assembly.LoadFrom(file).GetTypes().Where(x => x.Name == className)];
}
