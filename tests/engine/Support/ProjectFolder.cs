namespace Zelk.Engine.Tests;

static class ProjectFolder
{
    public static string Path { get; } = Find();

    static string Find()
    {
        for (var at = new DirectoryInfo(AppContext.BaseDirectory); at is not null; at = at.Parent)
            if (File.Exists(System.IO.Path.Combine(at.FullName, "Vessaro.slnx")))
                return at.FullName;
        throw new DirectoryNotFoundException("The tests run inside the project's folder.");
    }
}
