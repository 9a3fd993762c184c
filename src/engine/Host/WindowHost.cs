using System.Diagnostics;
using System.Numerics;
using Raylib_cs;
using Zelk.Engine.Drawing;

namespace Zelk.Engine;

/// <summary>A native window with OpenGL: the same application as headless, seen and at most 60 frames a second.</summary>
public sealed class WindowHost : Host
{
    const int FramesPerSecond = 60;

    public WindowHost(string title, int width = 1280, int height = 720)
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.AlwaysRunWindow);
        Raylib.InitWindow(width, height, title);
        if (!Raylib.IsWindowReady())
            throw new InvalidOperationException("No window could be opened. Is there a display?");
        Raylib.SetExitKey(KeyboardKey.Null);
        Raylib.SetTargetFPS(FramesPerSecond);
        RenderQuality.Detect();
    }

    public string Title
    {
        set => Raylib.SetWindowTitle(value);
    }

    public override Vector2 ScreenSize => new(Math.Max(Raylib.GetRenderWidth(), 1), Math.Max(Raylib.GetRenderHeight(), 1));

    protected internal override void Attach(App app)
    {
        app.Add(new SceneRenderer());
        app.Get<InputSource>().Device = new WindowInput();
    }

    /// <summary>Runs the application until it quits or its window is closed.</summary>
    public void Run(App app)
    {
        var last = Stopwatch.GetTimestamp();
        while (!app.QuitAsked)
        {
            if (Raylib.WindowShouldClose())
                app.Quit();
            Raylib.BeginDrawing();
            var now = Stopwatch.GetTimestamp();
            app.RunFrame(Stopwatch.GetElapsedTime(last, now).TotalSeconds);
            last = now;
            Raylib.EndDrawing();
        }
    }

    /// <summary>For pictures and measurements: frames of a sixtieth of a second, however long they take.</summary>
    public void RunFrames(App app, int count)
    {
        for (var i = 0; i < count && !app.QuitAsked; i++)
        {
            Raylib.BeginDrawing();
            app.RunFrame(Clock.FixedStep);
            Raylib.EndDrawing();
        }
    }

    /// <summary>Runs frames and gives what the last one showed.</summary>
    public Texture Picture(App app, int frames)
    {
        Texture? picture = null;
        RunFrames(app, frames - 1);
        app.Frame.Add(FramePhase.FrameEnd, () => picture ??= Graphics.ReadPixels(null, 0, 0, (int)ScreenSize.X, (int)ScreenSize.Y));
        RunFrames(app, 1);
        return picture!;
    }
}
