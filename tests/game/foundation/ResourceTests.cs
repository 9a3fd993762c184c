/*
 * Checks how assets are found, counted and released through ResourceManager, and how add-on
 * bundles are laid over the game's own content. Each test writes its files into the folder of its
 * own TestApp, asks for them by a path without extension, and looks at the texts that come back
 * and at the errors the app has collected. Bundles are kept in static state, so they have to be
 * removed again between tests. The last tests cover the neighbours that turn stored strings into
 * assets or types: RefResource, RefUtils and ClassCreator.
 */
using System.IO.Compression;
using Xunit;
using Zelk.Engine;
using Zelk.Engine.Tests;

namespace Zelk.Tests;

public sealed class ResourceTests : IDisposable
{
    readonly TestApp test = new();

    public void Dispose()
    {
        // A test that fails halfway leaves its bundles registered, and the next test would read
        // from them if they were not removed here.
        ResourceManager.RemoveBundles();
        test.Dispose();
    }

    /// <summary>
    /// LoadAsync returns false when the callback has already run, as for Entities/Note, and true
    /// when the answer comes in a later frame, as for the paths under Levels here. A caller that
    /// ignores the result can't tell which of the two happened.
    /// </summary>
    [Fact]
    public void Some_folders_load_in_the_background_and_are_counted()
    {
        test.Write("Levels/Camp/Entities.json", "[]");
        test.Write("Entities/Note.json", "note");
        var answers = new List<TextAsset?>();
        Assert.False(ResourceManager.LoadAsync<TextAsset>("Entities/Note", ".json", answers.Add));
        Assert.Equal("note", Assert.Single(answers)!.Text);
        answers.Clear();
        Assert.True(ResourceManager.LoadAsync<TextAsset>("Levels/Camp/Entities", ".json", answers.Add));
        Assert.True(ResourceManager.LoadAsync<TextAsset>("Levels/Camp/Entities", ".json", answers.Add));
        Assert.True(ResourceManager.LoadAsync<TextAsset>("Levels/None", ".json", answers.Add));
        // Nothing may arrive before a frame has run. Two frames later the answers stand in the
        // order of the requests, the missing asset as null in third place.
        Assert.Empty(answers);
        test.App.RunFrames(2);
        Assert.Equal(3, answers.Count);
        Assert.Null(answers[2]);
        // Two requests for one path count as two loads of one asset, so a single Release leaves 1,
        // and releasing the whole kind takes it to 0.
        Assert.Equal(2, ResourceManager.CountLoaded(answers[0]!));
        ResourceManager.Release(answers[0], true);
        Assert.Equal(1, ResourceManager.CountLoaded(answers[0]!));
        ResourceManager.ReleaseAllAddressables(AddressableKind.Dynamic);
        Assert.Equal(0, ResourceManager.CountLoaded(answers[0]!));
    }

    [Fact]
    public void Paths_from_saves_stay_inside_the_content_folder()
    {
        // The file really exists one level above the content folder, so null means that the path
        // was refused, not that nothing was there.
        File.WriteAllText(Path.Combine(test.Folder, "..", "outside.json"), "secret");
        Assert.Null(ResourceManager.Load<TextAsset>("../outside", ".json"));
        Assert.Null(ResourceManager.Load<TextAsset>("/etc/hostname", ".json"));
        File.Delete(Path.Combine(test.Folder, "..", "outside.json"));
    }

    [Fact]
    public void An_add_on_replaces_assets_whatever_the_case_of_their_names()
    {
        test.Write("Notes/One.json", "own");
        test.Write("Notes/Deep/Two.json", "own two");
        // Notes/one.json differs from the game's Notes/One.json in case only, and has to take its
        // place instead of standing beside it.
        var file = Pack("more.bundle", ("Notes/one.json", "new"), ("Notes/Three.json", "three"), ("Notes/picture.png", "no picture"));
        ResourceManager.AddBundle("more.bundle", AssetBundle.Open(file));
        // Of two that bring the same, the first one counts.
        ResourceManager.AddBundle("late.bundle", AssetBundle.Open(Pack("late.bundle", ("Notes/One.json", "late"))));
        Assert.Equal("new", ResourceManager.Load<TextAsset>("Notes/One", ".json")!.Text);
        // LoadAll goes down into Notes/Deep as well, and the picture drops out by its extension.
        // The texts are sorted here, so the order in which LoadAll gives them is not checked.
        Assert.Equal(["new", "own two", "three"], ResourceManager.LoadAll<TextAsset>("Notes", ".json").Select(x => x.Text).Order());
        // LoadDLC has to find the bundle in the data folder by itself. If the ones added by hand
        // stayed, "three" could still come from them.
        ResourceManager.RemoveBundles();
        File.Move(file, Path.Combine(Files.DataFolder, "more.bundle"));
        StartupSetup.LoadDLC();
        Assert.Equal("three", ResourceManager.Load<TextAsset>("Notes/Three", ".json")!.Text);
        // The text file is no archive. Opening and adding it must not throw, but leave an error in
        // the log.
        ResourceManager.AddBundle("broken", AssetBundle.Open(Path.Combine(test.Folder, "Notes/One.json")));
        Assert.Contains(test.Errors, x => x.Contains("Bundle load error"));
    }

    [Fact]
    public void A_damaged_file_of_an_add_on_gives_way_to_the_games_own()
    {
        test.Write("Levels/One.json", "own");
        var file = Pack("more.bundle", ("Levels/One.json", "new"));
        // An entry of a zip file begins with 4 bytes of signature and 26 of fixed fields, then
        // comes the name, then the compressed content. The index below lands on the second byte of
        // that content. One flipped bit there spoils the data, while the directory at the end of
        // the file stays whole, so the bundle still lists the entry.
        var bytes = File.ReadAllBytes(file);
        // The content follows the first name.
        bytes["PK..".Length + 26 + "assets/resources/Levels/One.json".Length + 1] ^= 0x10;
        File.WriteAllBytes(file, bytes);
        ResourceManager.AddBundle("more.bundle", AssetBundle.Open(file));
        TextAsset? found = null;
        ResourceManager.LoadAsync<TextAsset>("Levels/One", ".json", x => found = x);
        // The answer is read without running a frame, so here it has to come during the call. The
        // damage costs one error and not the asset.
        Assert.Equal("own", found!.Text);
        Assert.Single(test.Errors);
    }

    /// <summary>
    /// Writes a zip into the test folder and returns its path. Entries go below assets/resources/,
    /// which callers of ResourceManager leave out. The archive is closed on return, and only then
    /// is its directory written.
    /// </summary>
    string Pack(string name, params (string Name, string Text)[] files)
    {
        var path = Path.Combine(test.Folder, name);
        using var archive = ZipFile.Open(path, ZipArchiveMode.Create);
        // An archive in create mode allows one open entry at a time, so each writer is closed
        // before the next entry is made.
        foreach (var file in files)
            using (var writer = new StreamWriter(archive.CreateEntry("assets/resources/" + file.Name).Open()))
                writer.Write(file.Text);
        return path;
    }

    [Fact]
    public void An_add_on_may_be_a_plain_folder()
    {
        // The folder has the name of a bundle file and the same layout inside, so LoadDLC takes it
        // like a packed one. The asset is then asked for in another case than it has on disk.
        var folder = Path.Combine(Files.DataFolder, "open.bundle");
        Directory.CreateDirectory(Path.Combine(folder, "assets/resources/Notes"));
        File.WriteAllText(Path.Combine(folder, "assets/resources/Notes/Four.json"), "four");
        StartupSetup.LoadDLC();
        Assert.Equal("four", ResourceManager.Load<TextAsset>("Notes/four", ".json")!.Text);
        ResourceManager.RemoveBundles();
    }

    [Fact]
    public void References_load_once_and_report_what_is_missing()
    {
        test.Write("Entities/Note.json", "note");
        var found = new RefResource<TextAsset> { path = "Entities/Note" };
        // The reference keeps what it has loaded, so both calls give the same object. After
        // Release it can still be used.
        Assert.Same(found.Get(), found.Get());
        found.Release();
        Assert.Equal("note", found.Get()!.Text);
        // An empty reference is a valid state and gives null in silence. A path that leads nowhere
        // gives null too, but is reported with its path and type.
        Assert.Null(new RefResource<TextAsset>().Get());
        Assert.Empty(test.Errors);
        Assert.Null(new RefResource<TextAsset> { path = "Entities/Gone" }.Get());
        Assert.Equal("Cannot load resource at Entities/Gone, of type TextAsset", Assert.Single(test.Errors));
        // The leading Assets/Resources/ and the extension are cut off. For a path outside that
        // folder the second argument is the answer.
        Assert.Equal("Entities/Behavior/Ghost", RefUtils.ConvertAssetPathToResPath("Assets/Resources/Entities/Behavior/Ghost.asset", "old"));
        Assert.Equal("old", RefUtils.ConvertAssetPathToResPath("Assets/Other/Ghost.asset", "old"));
    }

    /// <summary>
    /// TypeGetType answers null for a type that is not storable, be it the platform's or the game's
    /// own, while Create throws for a name it will not make.
    /// </summary>
    [Fact]
    public void Only_storable_kinds_are_made_from_names()
    {
        Assert.Null(ClassCreator.TypeGetType("System.Diagnostics.Process"));
        Assert.Null(ClassCreator.TypeGetType("Localization"));
        Assert.Throws<ArgumentException>(() => ClassCreator.Create("String"));
    }
}
