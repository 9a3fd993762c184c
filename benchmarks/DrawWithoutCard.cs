using System.Diagnostics;
using System.Numerics;
using Zelk.Engine;
using Zelk.Engine.Tests;

namespace Zelk.Benchmarks;

/// <summary>What the camp costs where the processor draws, at the level that the game then begins with.</summary>
sealed class DrawWithoutCard : Benchmark
{
    const int Frames = 20;
    const int Rounds = 3;

    public override string Says => "a frame of the camp at quality 1, to one at 3, where the processor draws";

    public override double Limit => 0.66;

    public override double Run()
    {
        const string Folder = "Levels/Camp";
        var host = new WindowHost("Benchmark");
        using var app = new App(host, ProjectFolder.Content);
        Layout.Load(Folder)!.Build(Folder, lamps: true);
        new SceneObject("Camera") { Position = new Vector3(0, 18, -12), Rotation = Rotations.Euler(55, 0, 0), Tag = Camera.MainTag }.Add<Camera>();
        var (best, at) = (Enumerable.Repeat(double.MaxValue, 4).ToArray(), RenderQuality.Level);
        for (var i = 0; i < Rounds; i++)
            foreach (var level in new[] { 1, 3 })
                best[level] = Math.Min(best[level], Work(host, app, level));
        RenderQuality.Level = at;
        return best[1] / best[3];
    }

    static double Work(WindowHost host, App app, int level)
    {
        RenderQuality.Level = level;
        host.RunFrames(app, 30);
        // Together, since the system counts in steps of a large part of a frame.
        var start = Process.GetCurrentProcess().TotalProcessorTime;
        host.RunFrames(app, Frames);
        Graphics.ReadPixels(null, 0, 0, 1, 1);
        return (Process.GetCurrentProcess().TotalProcessorTime - start).TotalSeconds;
    }
}
