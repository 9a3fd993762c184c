/*
 * Gives tests the folder of the project itself, found once by climbing from the running binaries
 * to the first folder that holds the solution file.
 */
namespace Zelk.Engine.Tests;

static class ProjectFolder
{
    /// <summary>
    /// Must stay above Content, which is combined from it: static initialisers run in textual
    /// order.
    /// </summary>
    public static string Path { get; } = Find();

    /// <summary>The authored files themselves, not a copy.</summary>
    public static string Content { get; } = System.IO.Path.Combine(Path, "content");

    static string Find()
    {
        for (var at = new DirectoryInfo(AppContext.BaseDirectory); at is not null; at = at.Parent)
            if (File.Exists(System.IO.Path.Combine(at.FullName, "Vessaro.slnx")))
                return at.FullName;
        throw new DirectoryNotFoundException("This runs only inside the project's folder.");
    }
}
