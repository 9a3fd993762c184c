using System.Globalization;

namespace Zelk;

/// <summary>What the console does to the clocks.</summary>
static class TimeCommands
{
    /// <summary>The engine makes up for every moment of it, and would never finish with a million times as many.</summary>
    const float Fastest = 100;

    public static string? TimeScale(ConsoleCommand command)
    {
        if (command.args.Length == 0)
            return "timescale 1";
        Time.Scale = Math.Min(command.GetFloatValue(0), Fastest);
        Log.Info(string.Create(CultureInfo.InvariantCulture, $"timeScale:{Time.Scale}"));
        return null;
    }

    /// <summary>Runs before the other of its name.</summary>
    public static string? TimeScaleOfTwo(ConsoleCommand command)
    {
        if (command.args.Length >= 2)
            Time.Scale = Math.Min(command.GetFloatValue(0), Fastest);
        return null;
    }

    public static string? ScrollTime(ConsoleCommand command)
    {
        if (command.args.Length == 0)
            return "Usage example:<color=green> ScrollTime hours</color>  Example: ScrollTime 8";
        var hours = long.Parse(command.args[0], CultureInfo.InvariantCulture);
        if (hours > 0)
            Game.World.ScrollTime(hours * WorldTime.HourInMs, true);
        Log.Info("Current date:" + Game.World.GetDate());
        return null;
    }

    public static string? WorldTimeScale(ConsoleCommand command)
    {
        if (command.args.Length == 0)
            return "Usage example:<color=green> WorldTimeScale scale</color>  Example: WorldTimeScale 100";
        if (command.GetIntValue(0) is > 0 and var scale)
            Game.World.worldTime.TimeScale = scale;
        return null;
    }
}
