/*
 * Measures what a save's screenshot costs against one more render of the same camp scene. Both
 * sides share one windowed app, which runs 30 frames before anything is timed. The pictures go to
 * a temporary folder, which is deleted even when measuring throws.
 */
using System.Numerics;
using Zelk.Engine;
using Zelk.Engine.Tests;
using Zelk.SaveLoad;

namespace Zelk.Benchmarks;

/// <summary>The game saves by itself while it is played; the picture is the longest part of it.</summary>
sealed class SavePicture : Benchmark
{
    public override string Says => "the picture of a save, to drawing the camp once more for it";

    public override double Limit => 0.45;

    public override double Run()
    {
        const string Folder = "Levels/Camp";
        var host = new WindowHost("Benchmark");
        using var app = new App(host, ProjectFolder.Content);
        Layout.Load(Folder)!.Build(Folder, lamps: true);
        var camera = new SceneObject("Camera") { Position = new Vector3(0, 18, -12), Rotation = Rotations.Euler(55, 0, 0), Tag = Camera.MainTag }.Add<Camera>();
        host.RunFrames(app, 30);
        // Two fifths of the window each way, rounded down: 1920 by 1080 would give 768 by 432.
        var drawn = new RenderTarget((int)host.ScreenSize.X * 2 / 5, (int)host.ScreenSize.Y * 2 / 5);
        var folder = Directory.CreateTempSubdirectory("vessaro-benchmark");
        try
        {
            return Measure.Ratio(() => SaveGameLogic.SaveScreenshot(Path.Combine(folder.FullName, "Repeated.png")), DrawAgain);
        }
        finally
        {
            folder.Delete(true);
        }

        void DrawAgain()
        {
            using (camera.Borrow())
            {
                camera.Target = drawn;
                camera.Render();
            }
            // Reading a pixel back needs the finished picture, so the drawing itself is timed and
            // not only the handing over of commands.
            Graphics.ReadPixels(drawn, 0, 0, 1, 1);
        }
    }
}
