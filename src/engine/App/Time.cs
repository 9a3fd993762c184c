namespace Zelk.Engine;

/// <summary>The running application's clock.</summary>
public static class Time
{
    /// <summary>Seconds of game time since the last frame; 0 while paused.</summary>
    public static float Delta => App.Current.Clock.Delta;

    public static float RealDelta => App.Current.Clock.RealDelta;

    public static double Now => App.Current.Clock.Now;

    public static double RealNow => App.Current.Clock.RealNow;

    public static int Frame => App.Current.Clock.Frame;

    public static float Scale
    {
        get => App.Current.Clock.Scale;
        set => App.Current.Clock.Scale = value;
    }
}
