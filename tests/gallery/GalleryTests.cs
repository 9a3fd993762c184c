using Xunit;
using Zelk.Engine;
using Zelk.Engine.Tests;

namespace Zelk.Gallery;

public sealed class GalleryTests
{
    public static TheoryData<string> Names => new(GalleryScene.All().Select(x => x.Name));

    [Theory]
    [MemberData(nameof(Names))]
    public void Does_what_it_shows(string name)
    {
        var errors = new List<string>();
        void Remember(LogEntry entry)
        {
            if (entry.Kind >= LogKind.Error)
                errors.Add(entry.Message);
        }

        DataTypes.Add(typeof(GalleryScene).Assembly);
        DataTypes.Add(typeof(Game).Assembly);
        using var app = new App(new HeadlessHost(), ProjectFolder.Content);
        Log.Written += Remember;
        try
        {
            var scene = GalleryScene.All().Single(x => x.Name == name);
            scene.Build();
            var overhangs = new Overhangs();
            scene.Check();
            errors.RemoveAll(scene.Expects);
            errors.AddRange(overhangs.Found);
        }
        finally
        {
            Log.Written -= Remember;
        }
        Assert.Empty(errors);
    }
}
