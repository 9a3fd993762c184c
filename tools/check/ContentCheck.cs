/*
 * Starts the engine on a headless host and gathers the findings of several checks in one list. For
 * each file, Run lets Check parse or load it by its extension, hands data files to StoryCheck and
 * GridCheck as well, and then calls TextCheck. StoryCheck.Finish must come after the loop, once
 * all data files have been read.
 */
using System.Reflection;
using Zelk.Engine;

namespace Zelk.Check;

/// <summary>Opens every authored file the way the game does and collects what is wrong, with file, line and field.</summary>
public static class ContentCheck
{
    public static List<DataProblem> Run(string folder)
    {
        var problems = new List<DataProblem>();
        DataTypes.Add(Assembly.Load("Zelk.Game"));
        using var app = new App(new HeadlessHost(), folder);
        // Subscribed before anything is checked, because Check watches this same list grow to
        // learn whether a load has reported something.
        app.Assets.ProblemFound += problems.Add;
        app.Assets.ChecksLinks = true;
        Localization.Setup("en", replace: true);
        var story = new StoryCheck();
        foreach (var file in app.Assets.ListFiles())
        {
            Check(app.Assets, file, problems);
            if (Path.GetExtension(file) is ".json" or ".asset" or ".template")
            {
                var data = DataFile.Parse(file, app.Assets.ReadFile(file) ?? []);
                story.Read(data);
                problems.AddRange(GridCheck.Run(data));
            }
            problems.AddRange(TextCheck.Run(app.Assets, file));
        }
        problems.AddRange(TextCheck.Untranslated(app.Assets));
        problems.AddRange(TextCheck.Namesakes(app.Assets));
        problems.AddRange(story.Finish());
        // A file can go through several loaders and so bring up the same problem more than once;
        // equal ones are kept once.
        return [.. problems.Distinct()];
    }

    static void Check(AssetStore assets, string file, List<DataProblem> problems)
    {
        var extension = Path.GetExtension(file);
        if (extension == ".json")
        {
            var content = assets.ReadFile(file) ?? [];
            var data = DataFile.Parse(file, content);
            // The script itself is examined only if its JSON parsed without problems; otherwise
            // the parse problems are reported alone.
            problems.AddRange(data.Problems.Count > 0 ? data.Problems : ScriptCheck.Run(data, content, assets));
            return;
        }
        var loaders = assets.Loaders.Where(x => x.Extensions.Contains(extension)).ToArray();
        if (loaders.Length == 0)
            problems.Add(new DataProblem(file, 1, "", $"nothing in the game reads '{extension}' files"));
        // A load may add problems through the ProblemFound event. The general message is added
        // only while the count is unchanged, so a file gets it at most once, and not after a more
        // exact one.
        var before = problems.Count;
        foreach (var loader in loaders)
            if (assets.Load(file[..^extension.Length], loader.AssetType) == null && problems.Count == before)
                problems.Add(new DataProblem(file, 1, "", $"this is no readable {loader.AssetType.Name}"));
    }
}
