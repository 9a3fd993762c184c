/*
 * Checks how one scene gives way to another while the test steps the app frame by frame. Each test
 * writes its scenes as templates, asks Scenes for a change, runs frames, and then compares the
 * active name, the root objects and the log in Probe.Calls. That log is static, so the constructor
 * empties it before every test.
 */
using Xunit;

namespace Zelk.Engine.Tests;

public sealed class SceneTests : IDisposable
{
    readonly TestApp test = new();

    public SceneTests()
    {
        Probe.Calls.Clear();
        test.Write("Scenes/Menu.template", """
            { "children": [
              { "name": "Hud", "Probe": {}, "children": [ { "name": "Map", "Probe": {} } ] },
              { "name": "Driver", "EarlyProbe": {} } ] }
            """);
        test.Write("Scenes/Death.template", """{ "children": [ { "name": "Text" } ] }""");
    }

    public void Dispose() => test.Dispose();

    [Fact]
    public void A_scene_comes_after_the_running_frame_in_phases_with_the_driver_first_in_each()
    {
        Scenes.Load("Menu");
        // The request alone creates nothing; the change waits for the next frame.
        Assert.Empty(Probe.Calls);
        test.App.RunFrames(1);
        Assert.Equal("Menu", Scenes.ActiveName);
        Assert.Equal(["Hud", "Driver"], test.App.Scene.Roots.Select(x => x.Name));
        test.App.RunFrames(1);
        Assert.Equal(["create", "enable", "start"], Phases());
        // Driver is the second root in the file, yet its EarlyProbe goes first. With three probes,
        // entries 0 to 2 are create, 3 to 5 enable and 6 to 8 start.
        Assert.Equal(["Driver", "Hud", "Map"], Probe.Calls.Take(3).Select(x => x.Split('.')[0]));
        Assert.Equal("Driver.enable", Probe.Calls[3]);
        Assert.Equal("Driver.start", Probe.Calls[6]);
    }

    [Fact]
    public void A_scene_loaded_in_the_background_is_held_back_and_marked_objects_outlive_the_change()
    {
        Scenes.Load("Menu");
        test.App.RunFrames(1);
        var screen = new SceneObject("Loading");
        screen.Add<Probe>();
        test.App.Scene.KeepAcrossScenes(screen);
        var load = Scenes.LoadInBackground("Death");
        load.Activate = false;
        Assert.Equal(0, load.Progress);
        test.App.RunFrames(5);
        // While Activate is false, progress stops at 0.9 and Menu stays active, however many
        // frames pass.
        Assert.Equal((0.9f, false, "Menu"), (load.Progress, load.IsDone, Scenes.ActiveName));
        load.Activate = true;
        test.App.RunFrames(1);
        Assert.Equal((1f, true, "Death"), (load.Progress, load.IsDone, Scenes.ActiveName));
        Assert.Equal(["Loading", "Text"], test.App.Scene.Roots.Select(x => x.Name));
        Assert.Single(test.App.Scene.FindAll<Probe>());
        Assert.Contains("Map.destroy", Probe.Calls);
    }

    [Fact]
    public void A_missing_scene_leaves_the_present_one_and_ends_the_wait()
    {
        Scenes.Load("Menu");
        test.App.RunFrames(1);
        Scenes.Load("Nowhere");
        test.App.RunFrames(1);
        var load = Scenes.LoadInBackground("Nowhere");
        test.App.RunFrames(3);
        Assert.True(load.IsDone);
        // The two roots are Hud and Driver, so neither failed load took anything away.
        Assert.Equal(("Menu", 2), (Scenes.ActiveName, test.App.Scene.Roots.Count));
        Assert.Equal(2, test.Errors.Count(x => x.Contains("'Nowhere'")));
    }

    /// <summary>
    /// Folds equal neighbours into one, so three phases come out only if all probes finish one
    /// phase before the next begins. Nine entries are three probes times three phases; later calls
    /// are cut off.
    /// </summary>
    static IEnumerable<string> Phases()
    {
        var last = "";
        foreach (var phase in Probe.Calls.Select(x => x.Split('.')[1]).Take(9))
            if (phase != last)
                yield return last = phase;
    }
}
