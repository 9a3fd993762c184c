/*
 * Runs every scene that GalleryScene.All finds on a headless host, once with the scene's own check
 * and once in Russian to see whether its texts fit. Names hands the scene names to both tests,
 * which look the scene up again and build it in a new App. Overhangs and Texts are made after
 * Build and before the frames run, and their findings are read at the end.
 */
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
            var texts = new Texts();
            scene.Check();
            // Expected errors go before the findings are added, so Expects can excuse only what
            // was logged.
            errors.RemoveAll(scene.Expects);
            errors.AddRange(overhangs.Found);
            errors.AddRange(texts.Found);
        }
        finally
        {
            // The event is static: a handler left behind would go on collecting the errors of
            // later scenes.
            Log.Written -= Remember;
        }
        Assert.Empty(errors);
    }

    /// <summary>Russian needs a fifth more room.</summary>
    [Theory]
    [MemberData(nameof(Names))]
    public void Has_room_for_the_longer_language(string name)
    {
        DataTypes.Add(typeof(Game).Assembly);
        using var app = new App(new HeadlessHost(), ProjectFolder.Content);
        Preferences.Set("Language", "ru");
        Localization.Setup("ru", true);
        try
        {
            var scene = GalleryScene.All().Single(x => x.Name == name);
            scene.Build();
            var texts = new Texts();
            app.RunFrames(scene.PictureFrames + 20);
            Assert.True(!texts.Found.Any(), string.Join("\n", texts.Found));
        }
        finally
        {
            // The language outlives the App, so later tests need English back.
            Localization.Setup("en", true);
        }
    }
}
