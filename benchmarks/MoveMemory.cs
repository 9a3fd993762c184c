/*
 * Counts the picture traffic of one frame of the camp with 20 moving people. It builds the scene
 * with a camera that draws into a 1920 x 1080 target, lets things come to rest, and reads the
 * counter Traffic.Bytes before and after three frames. The result is their average in millions of
 * bytes, not a time.
 */
using System.Numerics;
using Zelk.Engine;
using Zelk.Engine.Drawing;
using Zelk.Engine.Tests;
using Zelk.Gallery;

namespace Zelk.Benchmarks;

/// <summary>Where a graphics chip shares the processor's memory, this decides how many pictures a second it draws.</summary>
sealed class MoveMemory : Benchmark
{
    const int People = 20;
    const int Frames = 3;

    public override string Says => "MB that a graphics card reads and writes of pictures for a frame of the camp, at 1920 x 1080 and quality 3";

    public override double Limit => 400;

    public override double Run()
    {
        RenderQuality.PretendsCard = true;
        var host = new WindowHost("Benchmark", 320, 180);
        var level = RenderQuality.Level;
        // Quality settings are static and other benchmarks follow in the same process, so they are
        // put back even when this one throws.
        try
        {
            RenderQuality.Level = 3;
            using var app = new App(host, ProjectFolder.Content);
            const string Folder = "Levels/Camp";
            Layout.Load(Folder)!.Build(Folder, lamps: true);
            for (var i = 0; i < People; i++)
            {
                // Whole-number division makes rows of five, 4 apart: person 7 stands at x -1 and z
                // -4.
                var owner = new SceneObject("Person") { Position = new Vector3((i % 5 * 4) - 9, 0, (i / 5 * 4) - 8), Rotation = Rotations.Yaw(i * 37) };
                new Person("Scout", 1 + (i % 5), HairColors.Brown, "Idle", "Hair/UniqueShort").Enter(owner).SetFloat("Speed", 2.6f);
            }
            var camera = new SceneObject("Camera") { Position = new Vector3(0, 18, -12), Rotation = Rotations.Euler(55, 0, 0) }.Add<Camera>();
            camera.Target = new RenderTarget(1920, 1080);
            // Only after some frames does a thing count as standing still.
            camera.Enabled = false;
            host.RunFrames(app, 30);
            camera.Enabled = true;
            // One drawn frame goes by uncounted, so what only the first picture needs stays out of
            // the average.
            host.RunFrames(app, 1);
            var before = Traffic.Bytes;
            host.RunFrames(app, Frames);
            return (Traffic.Bytes - before) / (double)Frames / 1e6;
        }
        finally
        {
            RenderQuality.PretendsCard = false;
            RenderQuality.Level = level;
        }
    }
}
