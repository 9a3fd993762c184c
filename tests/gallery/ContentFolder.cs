/*
 * Finds the content folder by walking up from the program's own folder to the first one that holds
 * Vessaro.slnx; this happens once, and throws if none does.
 */
namespace Zelk.Gallery;

static class ContentFolder
{
    /// <summary>The project's content, wherever the gallery was started from.</summary>
    public static string Path { get; } = Find();

    static string Find()
    {
        for (var at = new DirectoryInfo(AppContext.BaseDirectory); at is not null; at = at.Parent)
            if (File.Exists(System.IO.Path.Combine(at.FullName, "Vessaro.slnx")))
                return System.IO.Path.Combine(at.FullName, "content");
        throw new DirectoryNotFoundException("The gallery runs inside the project's folder.");
    }
}
