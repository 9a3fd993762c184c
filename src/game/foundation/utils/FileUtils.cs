namespace Zelk.Utils;

/// <summary>Whole folders of saves. Any error reaches the caller.</summary>
public static class FileUtils
{
    /// <summary>A linked folder goes as a link; what it points to stays.</summary>
    public static void DeleteDirectoryRecursive(string target_dir) => Files.DeleteFolder(Path.GetFullPath(target_dir));

    public static void CopyDirectory(string Src, string Dst) => Files.CopyFolder(Path.GetFullPath(Src), Path.GetFullPath(Dst));
}
