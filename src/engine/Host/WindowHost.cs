using System.Diagnostics;
using System.Numerics;
using Raylib_cs;
using Zelk.Engine.Drawing;

namespace Zelk.Engine;

/// <summary>A native window with OpenGL: the same application as headless, seen and at most 60 frames a second.</summary>
public sealed partial class WindowHost : Host
{
    const int FramesPerSecond = 60;

    // Outlives an application, as the window does: shader programs and surfaces are made once.
    readonly SceneRenderer renderer;

    readonly string program;

    bool hadFocus;

    /// <summary>Other threads ask.</summary>
    volatile bool closes;

    public WindowHost(string title, int width = 1280, int height = 720)
    {
        program = title;
        if (!XServer.Answers())
            throw new InvalidOperationException($"The display '{Environment.GetEnvironmentVariable("DISPLAY")}' cannot be opened. To use a virtual one instead, run: env -u DISPLAY ./play");
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.AlwaysRunWindow);
        Raylib.InitWindow(width, height, title);
        if (!Raylib.IsWindowReady())
            throw new InvalidOperationException("No window could be opened. Is there a display?");
        Raylib.SetExitKey(KeyboardKey.Null);
        RenderQuality.Detect();
        Texture.ReadsAhead = true;
        if (RenderQuality.IsSoftware)
            DriverMemory.Keep();
        renderer = new SceneRenderer();
    }

    public string Title
    {
        set => Raylib.SetWindowTitle(value);
    }

    public override Vector2 ScreenSize => new(Math.Max(Raylib.GetRenderWidth(), 1), Math.Max(Raylib.GetRenderHeight(), 1));

    public override string DataFolder { get; } =
        Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create), "vessaro");

    /// <summary>A display without a window manager never gives the focus; a window counts as focused until it lost it.</summary>
    public override bool Focused => Raylib.IsWindowFocused() ? hadFocus = true : !hadFocus;

    public override string Clipboard
    {
        get => Raylib.GetClipboardText_() ?? "";
        set => Raylib.SetClipboardText(value);
    }

    public override void KeepScreenOn() => _ = Wakefulness.Ask(program);

    protected internal override void Attach(App app)
    {
        Screen.Restore();
        app.Add(renderer);
        app.Get<InputSource>().Device = new WindowInput();
        app.Add(new WindowCursor());
        app.Get<SoundService>().Device = WindowSound.Open();
    }

    /// <summary>As if the player had closed the window, from any thread.</summary>
    public void Close() => closes = true;

    /// <summary>Runs the application until it quits, its window is closed or the given seconds are over.</summary>
    public void Run(App app, double seconds = double.PositiveInfinity)
    {
        var start = Stopwatch.GetTimestamp();
        var last = start;
        var pace = new FramePace();
        var rate = 0;
        while (!app.QuitAsked && Stopwatch.GetElapsedTime(start).TotalSeconds < seconds)
        {
            if (rate != DrawingLimits.WindowFrameRate)
                Raylib.SetTargetFPS(rate = DrawingLimits.WindowFrameRate);
            if (closes || Raylib.WindowShouldClose())
                app.Quit();
            var now = Stopwatch.GetTimestamp();
            app.Get<SoundService>().Device?.Hush(app.StandsStill);
            if (!app.StandsStill)
            {
                Raylib.BeginDrawing();
                var elapsed = Stopwatch.GetElapsedTime(last, now).TotalSeconds;
                pace.Note(elapsed);
                RenderQuality.Pace = pace.Size;
                app.RunFrame(elapsed);
                Show(late: Stopwatch.GetElapsedTime(now).TotalSeconds * rate > 1);
            }
            else
            {
                renderer.ShowLast();
                // The last picture stays; the game stands still until the player comes back.
                Raylib.PollInputEvents();
                Raylib.WaitTime(1.0 / FramesPerSecond);
            }
            last = now;
        }
    }

    /// <summary>Shows the finished picture and, if there is time left, waits until the next is due.</summary>
    void Show(bool late)
    {
        if (late && RenderQuality.IsSoftware)
        {
            renderer.Unshown = Raylib.SwapScreenBuffer;
            Raylib.PollInputEvents();
        }
        else
        {
            Raylib.EndDrawing();
        }
    }

    /// <summary>For pictures and measurements: frames of a sixtieth of a second, however long they take, and without a pause between them.</summary>
    public void RunFrames(App app, int count)
    {
        Raylib.SetTargetFPS(0);
        for (var i = 0; i < count && !app.QuitAsked; i++)
        {
            Raylib.BeginDrawing();
            app.RunFrame(Clock.FixedStep);
            Raylib.EndDrawing();
        }
    }

    /// <summary>Runs frames and gives what the last one showed. Only the last few are drawn.</summary>
    public Texture Picture(App app, int frames)
    {
        const int Drawn = 4;
        Texture? picture = null;
        app.Frame.Draws = false;
        RunFrames(app, frames - Drawn);
        app.Frame.Draws = true;
        RunFrames(app, Drawn - 1);
        app.Frame.Add(FramePhase.FrameEnd, () => picture ??= Graphics.ReadPixels(null, 0, 0, (int)ScreenSize.X, (int)ScreenSize.Y));
        RunFrames(app, 1);
        return picture!;
    }
}
