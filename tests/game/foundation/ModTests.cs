/*
 * Runs the shipped content without a window and checks how libraries and asset bundles change it.
 * A test prepares its add-ons first, in the saved list of GameMods or as bundles in the data
 * folder, then calls StartupSetup, which reads them from there, and looks at the loaded assets or
 * the running game. Errors logged meanwhile are gathered in a list, because a bad add-on is
 * expected to be reported and passed over, not to throw.
 */
using System.Buffers.Binary;
using System.IO.Compression;
using Xunit;
using Zelk.Engine;
using Zelk.Engine.Tests;

namespace Zelk.Tests;

/// <summary>The add-ons of "tests/addons", in the game that is shipped.</summary>
public sealed class ModTests : IDisposable
{
    readonly App app = new(new HeadlessHost(), ProjectFolder.Content);
    readonly List<string> errors = [];

    /// <summary>
    /// The app is made by its field initializer, before this subscription, so errors from its own
    /// start are not gathered.
    /// </summary>
    public ModTests() => Log.Written += Remember;

    static string Library => Path.Combine(AppContext.BaseDirectory, "Hello.dll");

    public void Dispose()
    {
        // The log event and the bundles are static and would otherwise carry over into the next
        // test.
        Log.Written -= Remember;
        ResourceManager.RemoveBundles();
        app.Dispose();
    }

    [Fact]
    public void A_library_that_was_switched_on_changes_the_next_game()
    {
        var mods = new GameMods();
        // A missing file, a file that is no assembly, and a real library last: the two failures
        // must not keep the third from loading.
        foreach (var path in new[] { "/nowhere/Gone.dll", Path.Combine(ProjectFolder.Content, "Game.template"), Library })
            mods.Active(path);
        // LoadMods takes no list and reads the saved one, so saving has to come first.
        mods.Save();
        StartupSetup.LoadMods();
        Assert.Equal(2, errors.Count(x => x.StartsWith("Failed to load assembly ")));
        // States name their class as a string, so this shows that CoinTossNode can be found after
        // loading.
        Assert.NotNull(StateNode.LoadSequenceFromString("""{"entry":"toss","states":{"toss":{"class":"CoinTossNode"}}}"""));
        Scenes.Load("MainMenu");
        // Loading goes on over several frames; a new game is started only when the player has been
        // set up.
        app.RunUntil(() => Game.World is { PlayerCharacter.IsInited: true }, 20);
        Game.World.NewGame(true);
        Game.World.NextLevel("Camp", "EnterPoint", false, false);
        app.RunUntil(() => Game.World.LevelName == "Camp" && !Game.World.IsLevelLoading, 20);
        Assert.Contains(Game.World.HUD.Log.Lines, x => x == "Somebody has left you a bandage.");
        Assert.Contains(Game.World.PlayerCharacter!.Character.Inventory.GetItems(), x => x.Prototype!.Name == "Bandage");
    }

    [Fact]
    public void A_bundle_in_the_games_folder_takes_the_place_of_its_assets()
    {
        const string Rope = "Entities/Item/Rope";
        // This bundle is a plain file that is no archive; the other is a folder. Failing to open
        // the one must not stop the other from being used.
        File.WriteAllText(Path.Combine(Files.DataFolder, "Broken.bundle"), "no archive");
        Files.CopyFolder(Path.Combine(ProjectFolder.Content, "../tests/addons/LightRope.bundle"), Path.Combine(Files.DataFolder, "LightRope.bundle"));
        StartupSetup.LoadDLC();
        Assert.Equal(100, ResourceManager.Load<ItemProto>(Rope, ResourceManager.EXT_ASSET)!.Weight);
        Assert.Equal(2, errors.Count);
    }

    [Fact]
    public void A_file_that_unpacks_to_more_than_a_machine_can_bear_gives_way_to_the_games_own()
    {
        const string Rope = "Entities/Item/Rope";
        var path = Path.Combine(Files.DataFolder, "Bomb.bundle");
        // The block closes the archive, which writes its list of files; only then can the bytes be
        // read and changed.
        using (var archive = ZipFile.Open(path, ZipArchiveMode.Create))
        using (var file = archive.CreateEntry($"assets/resources/{Rope}.asset").Open())
            file.Write("{}"u8);
        // The archive's list of files tells how large each is.
        var bytes = File.ReadAllBytes(path);
        // In the ZIP format this signature starts an entry of the central directory, and the
        // unpacked size is a little-endian 32-bit number 24 bytes further on. The entry really
        // holds the two bytes "{}".
        var entry = bytes.AsSpan().IndexOf("PK\u0001\u0002"u8);
        BinaryPrimitives.WriteInt32LittleEndian(bytes.AsSpan(entry + 24), 900_000_000);
        File.WriteAllBytes(path, bytes);
        StartupSetup.LoadDLC();
        Assert.Equal("Rope", ResourceManager.Load<ItemProto>(Rope, ResourceManager.EXT_ASSET)!.Name);
        // 900,000,000 / 1,048,576 is about 858. The claimed size alone is enough to refuse the
        // file, and the rope is then loaded from the game's content.
        Assert.Equal($"'{Rope}.asset' could not be read: It would take 858 MB.", errors.Single());
    }

    [Fact]
    public void Texts_of_bundles_are_laid_over_the_games_own_one_by_one()
    {
        Files.CopyFolder(Path.Combine(ProjectFolder.Content, "../tests/addons/Spoon.bundle"), Path.Combine(Files.DataFolder, "Spoon.bundle"));
        // Both bundles rename the rope, and A's "Cord" wins over B's "String". They hold only
        // English and only "short", so the Russian name and the "full" text stay the game's own.
        foreach (var (bundle, rope) in new[] { ("A", "Cord"), ("B", "String") })
            Files.WriteText(Path.Combine(Files.DataFolder, $"{bundle}.bundle/assets/resources/Texts/en/strings/items.json"), $$"""{"rope": {"short": "{{rope}}" } }""");
        StartupSetup.LoadDLC();
        // French has no texts here and falls back to English. As it comes last, the check of
        // Localization.Language after the loop is about this fallback.
        foreach (var (language, spoon, name) in new[] { ("en", "Spoon", "Cord"), ("ru", "Ложка", "Верёвка"), ("fr", "Spoon", "Cord") })
        {
            Localization.Setup(language, true);
            Assert.Equal((spoon, name), (ResourceManager.Load<ItemProto>("Entities/Item/Spoon", ResourceManager.EXT_ASSET)!.Caption, Localization.Localize("items.rope.short")));
            Assert.NotEqual("items.rope.full", Localization.Localize("items.rope.full"));
            // An entry that is empty on purpose stays empty and does not turn into its key.
            Assert.Equal("", Localization.Localize("mobile.tutorial.empty"));
        }
        // Pictures and subtitles are named after a language that is there.
        Assert.Equal("en", Localization.Language);
        Assert.Empty(errors);
    }

    [Fact]
    public void The_list_keeps_its_order_and_outlives_a_broken_record()
    {
        var mods = new GameMods();
        foreach (var name in new[] { "/б.dll", "/a.dll", "/c.dll" })
            mods.Active(name);
        mods.Unactive("/a.dll");
        // Switching off a library that is not in the list changes nothing.
        mods.Unactive("/d.dll");
        mods.Save();
        Assert.Equal("""{"dlls":["/б.dll","/c.dll"]}""", Preferences.GetText("_MODS"));
        // Paths are compared with regard to case.
        Assert.Equal((true, false), (GameMods.Lookup().Contains("/c.dll"), GameMods.Lookup().Contains("/C.dll")));
        // A record that cannot be parsed counts as an empty list and does not throw.
        Preferences.Set("_MODS", "{dlls");
        Assert.Empty(GameMods.Lookup().dlls);
    }

    void Remember(LogEntry entry)
    {
        // Kinds are ordered by severity, so warnings and lesser entries are left out.
        if (entry.Kind >= LogKind.Error)
            errors.Add(entry.Message);
    }
}
