/*
 * Serves files below one root by relative name; Has, Read and List let IsSafe judge any non-empty
 * name before they touch the disk.
 */
namespace Zelk.Engine;

/// <summary>A folder on disk. Names may come from saves, so nothing outside it can be reached.</summary>
public sealed class FolderSource(string root) : IAssetSource
{
    readonly string root = Path.GetFullPath(root);

    public string Root => root;

    /// <summary>
    /// Only whole segments count: "a/../b" is refused, "a..b" passes.
    /// </summary>
    public static bool IsSafe(string name) =>
        name.Length > 0 && !Path.IsPathRooted(name) && !name.Contains('\\') && !name.Contains('\0') && !name.Contains(':')
        && !name.Split('/').Any(x => x is ".." or ".");

    public bool Has(string name) => IsSafe(name) && File.Exists(Path.Combine(root, name));

    public byte[]? Read(string name) => Has(name) ? File.ReadAllBytes(Path.Combine(root, name)) : null;

    public IEnumerable<string> List(string folder)
    {
        var start = folder.Length == 0 ? root : Path.Combine(root, folder.TrimEnd('/'));
        // An empty folder means the root itself, though IsSafe refuses empty names.
        if ((folder.Length > 0 && !IsSafe(folder.TrimEnd('/'))) || !Directory.Exists(start))
            return [];
        // Names are relative to the root, not to the start folder, as Read expects them.
        return Directory.EnumerateFiles(start, "*", SearchOption.AllDirectories)
            .Select(x => Path.GetRelativePath(root, x).Replace('\\', '/'))
            .Order(StringComparer.Ordinal);
    }
}
