using Zelk.Engine;
using Zelk.Engine.Tests;

namespace Zelk.Benchmarks;

/// <summary>Frames in which nothing happens, in a busy level of nothing but the engine's things and in places of the game.</summary>
sealed class QuietFrame : Benchmark
{
    const int Frames = 101;

    static readonly string[] Places = ["Camp", "Street", "WorldMap"];

    public override string Says => "bytes that a frame allocates while nothing happens, among 2,000 objects and in the game's own places";

    public override double Limit => 0;

    public override double Run()
    {
        using (var test = new TestApp())
        {
            BusyLevel.Build(test);
            test.App.RunFrames(200);
            if (Measure.Bytes(() => test.App.RunFrames(100)) is > 0 and var bytes)
                return bytes;
        }
        DataTypes.Add(typeof(Game).Assembly);
        var host = new WindowHost("Benchmark", 640, 360);
        using var app = new App(host, ProjectFolder.Content);
        Scenes.Load("MainMenu");
        host.RunFrames(app, 100);
        FirstLevel.Enter(false);
        return Places.Max(x => Stand(host, app, x));
    }

    /// <summary>Half of all frames are no worse than this: now and then somebody stirs, speaks or steps.</summary>
    static long Stand(WindowHost host, App app, string place)
    {
        Game.World.NextLevel(place, "EnterPoint", false, false);
        app.Frame.Draws = false;
        while (Game.World.LevelName != place || Game.World.IsLevelLoading || Game.World.HUD.HasWaitState)
            host.RunFrames(app, 1);
        Game.World.HUD.TutorialOverlay.Hide();
        app.Frame.Draws = true;
        host.RunFrames(app, 60);
        var bytes = new long[Frames];
        for (var i = 0; i < Frames; i++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            host.RunFrames(app, 1);
            bytes[i] = GC.GetAllocatedBytesForCurrentThread() - before;
        }
        Array.Sort(bytes);
        return bytes[Frames / 2];
    }
}
