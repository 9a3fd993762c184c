using Zelk.Engine;

namespace Zelk.Engine.Tests;

/// <summary>A headless application over a content folder of its own, for one test.</summary>
public sealed class TestApp : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("vessaro-test").FullName;
    readonly List<string> log = [];

    public TestApp()
    {
        DataTypes.Add(typeof(TestApp).Assembly);
        Host = new HeadlessHost();
        App = new App(Host, folder);
        Log.Written += Remember;
        App.Assets.ProblemFound += Problems.Add;
    }

    public App App { get; }

    public HeadlessHost Host { get; }

    /// <summary>Where the content of this test lies.</summary>
    public string Folder => folder;

    public List<DataProblem> Problems { get; } = [];

    /// <summary>Errors and exceptions of the engine log.</summary>
    public IReadOnlyList<string> Errors => log;

    /// <summary>For tests that cause errors on purpose.</summary>
    public void Forget() => log.Clear();

    public void Write(string name, string text)
    {
        var path = Path.Combine(folder, name);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }

    public Template Template(string text)
    {
        Write("Test.template", text);
        var template = App.Assets.Load<Template>("Test");
        return template != null ? template : throw new InvalidOperationException(string.Join("\n", Problems));
    }

    public void Dispose()
    {
        Log.Written -= Remember;
        App.Dispose();
        Directory.Delete(folder, true);
    }

    void Remember(LogEntry entry)
    {
        if (entry.Kind >= LogKind.Error)
            log.Add(entry.Message);
    }
}
