/*
 * Compares the processor time of camp frames under a resting camera with that under a camera that
 * creeps sideways. Resting and moving rounds take turns, and the best of each kind counts, so a
 * passing disturbance weighs little. Work counts the time of the whole process with all its
 * threads, not time on the clock.
 */
using System.Diagnostics;
using System.Numerics;
using Zelk.Engine;
using Zelk.Engine.Tests;

namespace Zelk.Benchmarks;

/// <summary>Where the processor draws, what stands still need not be drawn anew while the view rests.</summary>
sealed class StandStill : Benchmark
{
    const int Frames = 20;
    const int Rounds = 4;

    public override string Says => "a frame of the camp from a view that rests, to one from a view that moves, where the processor draws";

    public override double Limit => 0.9;

    public override double Run()
    {
        const string Folder = "Levels/Camp";
        var host = new WindowHost("Benchmark");
        using var app = new App(host, ProjectFolder.Content);
        Layout.Load(Folder)!.Build(Folder, lamps: true);
        var camera = new SceneObject("Camera") { Position = new Vector3(0, 18, -12), Rotation = Rotations.Euler(55, 0, 0), Tag = Camera.MainTag }.Add<Camera>();
        var moves = false;
        // Adds zero while the view rests, so both kinds of round run the same callback.
        app.Frame.Add(FramePhase.Layout, () => camera.SceneObject.Position += new Vector3(moves ? 0.001f : 0, 0, 0));
        var (best, at) = (new[] { double.MaxValue, double.MaxValue }, RenderQuality.Level);
        RenderQuality.Level = 1;
        host.RunFrames(app, 30);
        for (var i = 0; i < Rounds * 2; i++)
        {
            // Even rounds rest and odd ones move. Five frames pass untimed after each switch, so
            // the change itself is not measured.
            moves = i % 2 == 1;
            host.RunFrames(app, 5);
            best[i % 2] = Math.Min(best[i % 2], Work(host, app));
        }
        RenderQuality.Level = at;
        return best[0] / best[1];
    }

    static double Work(WindowHost host, App app)
    {
        var start = Process.GetCurrentProcess().TotalProcessorTime;
        host.RunFrames(app, Frames);
        // Waits for drawing that is still under way, so its cost falls into this round and not the
        // next.
        Graphics.ReadPixels(null, 0, 0, 1, 1);
        return (Process.GetCurrentProcess().TotalProcessorTime - start).TotalSeconds;
    }
}
