/*
 * Reports on the display and changes the window through Raylib. Display names the monitor that the
 * size, density and refresh rate are asked of. Raylib only toggles the two full-screen modes, so
 * the mode field keeps track of which one is on, and the ScreenMode setter undoes the old mode
 * through Leave before it enters the new one.
 */
using Raylib_cs;

namespace Zelk.Engine;

public sealed partial class WindowHost
{
    const float MillimetersPerInch = 25.4f;

    static readonly Resolution[] Common =
    [
        new(1280, 720), new(1366, 768), new(1600, 900), new(1920, 1080), new(1920, 1200), new(2560, 1080), new(2560, 1440), new(3440, 1440), new(3840, 2160),
    ];

    ScreenMode mode = ScreenMode.Windowed;
    int verticalSync;
    float? dotsPerInch;

    /// <summary>Virtual displays report no size, and so nothing.</summary>
    public override float DotsPerInch
    {
        // A value that was set goes first. Otherwise 1920 pixels over 508 millimetres give 1920 *
        // 25.4 / 508 = 96.
        get => dotsPerInch ?? (Raylib.GetMonitorPhysicalWidth(Display) is > 0 and var wide ? Raylib.GetMonitorWidth(Display) * MillimetersPerInch / wide : 0);
        set => dotsPerInch = value;
    }

    /// <summary>
    /// A reported rate of 0 or 1 counts as unknown and gives 60.
    /// </summary>
    public override int RefreshRate => Raylib.GetMonitorRefreshRate(Display) is > 1 and var rate ? rate : FramesPerSecond;

    public override int DisplayCount => Math.Max(Raylib.GetMonitorCount(), 1);

    public override int Display
    {
        get => Raylib.GetCurrentMonitor();
        set
        {
            if (value != Display && value < DisplayCount)
                Raylib.SetWindowMonitor(value);
        }
    }

    /// <summary>The window library cannot list what a display offers; these are the usual sizes that fit.</summary>
    public override IReadOnlyList<Resolution> Resolutions
    {
        get
        {
            var own = new Resolution(Raylib.GetMonitorWidth(Display), Raylib.GetMonitorHeight(Display), RefreshRate);
            // A display of 1920 x 1080 at 144 gives the widths 1280, 1366, 1600 and 1920, all at
            // 144. Its own size is appended in case Common lacks it; Distinct drops the double,
            // which is equal only because the rate was copied first.
            return [.. Common.Where(x => x.Width <= own.Width && x.Height <= own.Height).Select(x => x with { Rate = own.Rate }).Append(own).Distinct()];
        }
    }

    public override int VerticalSync
    {
        get => verticalSync;
        set
        {
            verticalSync = value;
            if (value > 0)
                Raylib.SetWindowState(ConfigFlags.VSyncHint);
            else
                Raylib.ClearWindowState(ConfigFlags.VSyncHint);
        }
    }

    public override ScreenMode ScreenMode
    {
        get => mode;
        set
        {
            // Setting the present mode again would otherwise toggle full screen off and on.
            if (mode == value)
                return;
            Leave(mode);
            mode = value;
            // Windowed needs no case: Leave has already brought the plain window back.
            switch (value)
            {
                case ScreenMode.ExclusiveFullScreen: Raylib.ToggleFullscreen(); break;
                case ScreenMode.FullScreenWindow: Raylib.ToggleBorderlessWindowed(); break;
                case ScreenMode.Maximized: Raylib.MaximizeWindow(); break;
            }
        }
    }

    public override void SetScreenSize(int width, int height)
    {
        if (Raylib.GetScreenWidth() != width || Raylib.GetScreenHeight() != height)
            Raylib.SetWindowSize(width, height);
    }

    static void Leave(ScreenMode old)
    {
        switch (old)
        {
            case ScreenMode.ExclusiveFullScreen: Raylib.ToggleFullscreen(); break;
            case ScreenMode.FullScreenWindow: Raylib.ToggleBorderlessWindowed(); break;
            case ScreenMode.Maximized: Raylib.RestoreWindow(); break;
        }
    }
}
