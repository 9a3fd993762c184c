/*
 * Checks deleting folders and keeping preferences in the app's data folder. Preferences live in
 * memory until Flush writes them to preferences.json, and adding a new PreferenceStore reads that
 * file again as a fresh start would. The tests write damaged files between such starts to see what
 * is still read.
 */
using Xunit;

namespace Zelk.Engine.Tests;

public sealed class FilesTests : IDisposable
{
    readonly TestApp test = new();

    public void Dispose() => test.Dispose();

    [Fact]
    public void Deleting_a_folder_leaves_what_its_links_point_to()
    {
        Files.WriteText("Keep/precious.txt", "x");
        Files.WriteText("Work/inner/a.txt", "x");
        // A deletion that followed this link would empty Keep as well.
        Directory.CreateSymbolicLink(Path.Combine(Files.DataFolder, "Work/link"), Path.Combine(Files.DataFolder, "Keep"));
        Files.DeleteFolder("Work");
        Assert.False(Directory.Exists(Path.Combine(Files.DataFolder, "Work")));
        Assert.Equal("x", Files.ReadText("Keep/precious.txt"));
    }

    [Fact]
    public void Preferences_survive_and_damage_is_no_end()
    {
        Preferences.Set("Volume", 0.25f);
        Preferences.Set("InputManager Map", "M");
        Preferences.Flush();
        Assert.Contains("0.25", Files.ReadText("preferences.json"));
        Assert.Equal(0.25f, Preferences.GetFloat("Volume"));
        // A stored text that is no number gives the fallback.
        Assert.Equal(7, Preferences.GetInt("InputManager Map", 7));
        Preferences.Delete("Volume");
        Assert.False(Preferences.Has("Volume"));

        test.App.Add(new PreferenceStore());
        // The deletion above was never flushed, so the new store finds the old value in the file.
        Assert.Equal(0.25f, Preferences.GetFloat("Volume"));
        Files.WriteText("preferences.json", """{ "_MODS": null, "Volume": "0.5" }""");
        test.App.Add(new PreferenceStore());
        // A null counts as absent, and a number written as text is still read.
        Assert.Equal(("none", 0.5f), (Preferences.GetText("_MODS", "none"), Preferences.GetFloat("Volume")));
        Files.WriteText("preferences.json", "{ \"Volume\": ");
        test.App.Add(new PreferenceStore());
        Assert.False(Preferences.Has("Volume"));
        // The broken text is set aside unchanged and the store starts empty.
        Assert.Equal("{ \"Volume\": ", Files.ReadText("preferences.json.damaged"));
        Preferences.Set("Volume", 1);
        Preferences.Flush();
        test.App.Add(new PreferenceStore());
        Assert.Equal(1, Preferences.GetInt("Volume"));

        Files.Delete("preferences.json.damaged");
        // Makes a folder of the name that the damaged file would be given, so it can't be set
        // aside. The store must start empty even then.
        Files.WriteText("preferences.json.damaged/inner", "in the way");
        Files.WriteText("preferences.json", "{");
        test.App.Add(new PreferenceStore());
        Assert.False(Preferences.Has("Volume"));
    }
}
