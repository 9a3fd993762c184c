/*
 * Climbs from the folder of the running tests to the one that holds Vessaro.slnx, and throws if
 * there is none above.
 */
namespace Zelk.Content.Tests;

static class ContentFolder
{
    /// <summary>The authored files themselves, not a copy.</summary>
    public static string Path { get; } = Find();

    static string Find()
    {
        var folder = new DirectoryInfo(AppContext.BaseDirectory);
        while (!File.Exists(System.IO.Path.Combine(folder!.FullName, "Vessaro.slnx")))
            folder = folder.Parent;
        return System.IO.Path.Combine(folder.FullName, "content");
    }
}
