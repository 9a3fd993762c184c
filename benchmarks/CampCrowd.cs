using System.Diagnostics;
using System.Numerics;
using Zelk.Engine;
using Zelk.Engine.Tests;
using Zelk.Gallery;

namespace Zelk.Benchmarks;

/// <summary>
/// Whole frames, steps and poses included, drawn so small that the processor's work counts: the camp with a crowd,
/// and the plain meshes of <see cref="DrawMeshes"/>.
/// </summary>
sealed class CampCrowd : Benchmark
{
    const int People = 40;
    const int Frames = 60;
    const int Rounds = 3;
    const int Side = 64;

    static readonly string[] Bodies = ["Scout", "Cook", "Warden", "Mechanic", "Youth", "Elder", "Medic", "Trader"];

    public override string Says => "a frame of the camp with 40 moving people, to one of 1,500 plain meshes";

    public override double Limit => 3;

    public override double Run()
    {
        var host = new WindowHost("Benchmark", 320, 180);
        var (camp, meshes) = (double.MaxValue, double.MaxValue);
        // By turns, so that whatever else the machine does for a while falls on both.
        for (var i = 0; i < Rounds; i++)
        {
            camp = Math.Min(camp, BestFrame(host, BuildCamp));
            meshes = Math.Min(meshes, BestFrame(host, DrawMeshes.Fill));
        }
        return camp / meshes;
    }

    static double BestFrame(WindowHost host, Func<Camera> build)
    {
        using var app = new App(host, ProjectFolder.Content);
        var camera = build();
        camera.Target = new RenderTarget(Side, Side);
        host.RunFrames(app, 30);
        var best = double.MaxValue;
        for (var i = 0; i < Frames; i++)
        {
            DrawMeshes.Nudge(camera);
            var start = Stopwatch.GetTimestamp();
            app.RunFrame(Clock.FixedStep);
            // Asking for a pixel waits until the picture is done.
            Graphics.ReadPixels(camera.Target, 0, 0, 1, 1);
            best = Math.Min(best, Stopwatch.GetElapsedTime(start).TotalSeconds);
        }
        return best;
    }

    static Camera BuildCamp()
    {
        const string Folder = "Levels/Camp";
        Layout.Load(Folder)!.Build(Folder, lamps: true);
        for (var i = 0; i < People; i++)
        {
            var owner = new SceneObject("Person") { Position = new Vector3((i % 8 * 2.4f) - 9, 0, (i / 8 * 2.4f) - 8), Rotation = Rotations.Yaw(i * 37) };
            new Person(Bodies[i % Bodies.Length], 1 + (i % 5), HairColors.Brown, "Idle", "Hair/UniqueShort").Enter(owner).SetFloat("Speed", 2.6f);
        }
        return new SceneObject("Camera") { Position = new Vector3(0, 26, -14), Rotation = Rotations.Euler(60, 0, 0) }.Add<Camera>();
    }
}
