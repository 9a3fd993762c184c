using System.Numerics;

namespace Zelk.Engine;

/// <summary>The window and the display it is on. What the player chose is found again at the next start.</summary>
public static class Screen
{
    public const string ModeKey = "Screen.Mode";
    public const string WidthKey = "Screen.Width";
    public const string HeightKey = "Screen.Height";
    public const string DisplayKey = "Screen.Display";
    public const string QualityKey = "Screen.Quality";

    static Host Host => App.Current.Host;

    public static Vector2 Size => Host.ScreenSize;

    public static int Width => (int)Host.ScreenSize.X;

    public static int Height => (int)Host.ScreenSize.Y;

    /// <summary>0 when unknown, which a phone never reports.</summary>
    public static float DotsPerInch => Host.DotsPerInch;

    /// <summary>Pixels that a keyboard on the screen covers at its lower edge.</summary>
    public static float KeyboardHeight => Host.KeyboardHeight;

    /// <summary>x, y, width and height of what nothing covers: the whole window.</summary>
    public static Vector4 SafeArea => new(Vector2.Zero, Host.ScreenSize.X, Host.ScreenSize.Y);

    public static ScreenMode Mode
    {
        get => Host.ScreenMode;
        set
        {
            if (Host.ScreenMode == value)
                return;
            Host.ScreenMode = value;
            Preferences.Set(ModeKey, (int)value);
        }
    }

    public static bool FullScreen
    {
        get => Mode is ScreenMode.ExclusiveFullScreen or ScreenMode.FullScreenWindow;
        set => Mode = value ? ScreenMode.FullScreenWindow : ScreenMode.Windowed;
    }

    public static Resolution Resolution
    {
        get => new(Width, Height, Host.RefreshRate);
        set
        {
            if ((value.Width, value.Height) == (Width, Height))
                return;
            Host.SetScreenSize(value.Width, value.Height);
            Preferences.Set(WidthKey, value.Width);
            Preferences.Set(HeightKey, value.Height);
        }
    }

    /// <summary>As long as the program runs, the screen neither dims nor locks.</summary>
    public static void KeepOn() => Host.KeepScreenOn();

    /// <summary>What the present display offers, from small to large.</summary>
    public static IReadOnlyList<Resolution> Resolutions => Host.Resolutions;

    public static int DisplayCount => Host.DisplayCount;

    /// <summary>Counted from 0. A change takes effect at the next start.</summary>
    public static int Display
    {
        get => Preferences.GetInt(DisplayKey, Host.Display);
        set => Preferences.Set(DisplayKey, value);
    }

    /// <summary>Display refreshes a frame waits for; 0 does not wait. There are never more than 60 frames a second.</summary>
    public static int VerticalSync
    {
        get => Host.VerticalSync;
        set => Host.VerticalSync = Math.Clamp(value, 0, 2);
    }

    public static int Quality
    {
        get => RenderQuality.Level;
        set
        {
            // A game that starts sets the level that it has. Remembered, it would pass for somebody's choice.
            if (value == RenderQuality.Level)
                return;
            RenderQuality.Level = value;
            Preferences.Set(QualityKey, RenderQuality.Level);
        }
    }

    /// <summary>Where the processor has to draw and nobody has chosen, a game that keeps up is worth more than fine shadows.</summary>
    public static void ChooseQuality()
    {
        if (RenderQuality.IsSoftware && !Preferences.Has(QualityKey))
            RenderQuality.Level = 1;
    }

    /// <summary>What was chosen in earlier runs.</summary>
    public static void Restore()
    {
        if (Preferences.Has(QualityKey))
            RenderQuality.Level = Preferences.GetInt(QualityKey);
        if (Preferences.Has(DisplayKey) && Preferences.GetInt(DisplayKey) is >= 0 and var display && display < Host.DisplayCount)
            Host.Display = display;
        if (Preferences.Has(WidthKey) && Preferences.GetInt(WidthKey) is >= 640 and var width && Preferences.GetInt(HeightKey) is >= 360 and var height
            && Host.Resolutions.Any(x => x.Width >= width && x.Height >= height))
            Host.SetScreenSize(width, height);
        if (Preferences.Has(ModeKey) && Enum.IsDefined((ScreenMode)Preferences.GetInt(ModeKey)))
            Host.ScreenMode = (ScreenMode)Preferences.GetInt(ModeKey);
    }
}
