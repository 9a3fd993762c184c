using Xunit;
using Zelk.Engine;
using Zelk.Engine.Tests;

namespace Zelk.Tests;

/// <summary>The add-ons of "tests/addons", in the game that is shipped.</summary>
public sealed class ModTests : IDisposable
{
    readonly App app = new(new HeadlessHost(), ProjectFolder.Content);
    readonly List<string> errors = [];

    public ModTests() => Log.Written += Remember;

    static string Library => Path.Combine(AppContext.BaseDirectory, "Hello.dll");

    public void Dispose()
    {
        Log.Written -= Remember;
        ResourceManager.RemoveBundles();
        app.Dispose();
    }

    [Fact]
    public void A_library_that_was_switched_on_changes_the_next_game()
    {
        var mods = new GameMods();
        foreach (var path in new[] { "/nowhere/Gone.dll", Path.Combine(ProjectFolder.Content, "Game.template"), Library })
            mods.Active(path);
        mods.Save();
        StartupSetup.LoadMods();
        Assert.Equal(2, errors.Count(x => x.StartsWith("Failed to load assembly ")));
        Scenes.Load("MainMenu");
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
        File.WriteAllText(Path.Combine(Files.DataFolder, "Broken.bundle"), "no archive");
        Files.CopyFolder(Path.Combine(ProjectFolder.Content, "../tests/addons/LightRope.bundle"), Path.Combine(Files.DataFolder, "LightRope.bundle"));
        StartupSetup.LoadDLC();
        Assert.Equal(100, ResourceManager.Load<ItemProto>(Rope, ResourceManager.EXT_ASSET)!.Weight);
        Assert.Equal(2, errors.Count);
    }

    [Fact]
    public void The_list_keeps_its_order_and_outlives_a_broken_record()
    {
        var mods = new GameMods();
        foreach (var name in new[] { "/б.dll", "/a.dll", "/c.dll" })
            mods.Active(name);
        mods.Unactive("/a.dll");
        mods.Unactive("/d.dll");
        mods.Save();
        Assert.Equal("""{"dlls":["/б.dll","/c.dll"]}""", Preferences.GetText("_MODS"));
        Assert.Equal((true, false), (GameMods.Lookup().Contains("/c.dll"), GameMods.Lookup().Contains("/C.dll")));
        Preferences.Set("_MODS", "{dlls");
        Assert.Empty(GameMods.Lookup().dlls);
    }

    void Remember(LogEntry entry)
    {
        if (entry.Kind >= LogKind.Error)
            errors.Add(entry.Message);
    }
}
