using JSon;

namespace Zelk;

/// <summary>
/// The game's clock: milliseconds since midnight of day 0. It moves a little with every frame and in leaps with
/// battle turns, rests and journeys.
/// </summary>
public sealed partial class WorldTime
{
    public const long TimeInMs = 1000;
    public const long MinuteInMs = 60 * TimeInMs;
    public const long HourInMs = 60 * MinuteInMs;
    public const long DayInMs = 24 * HourInMs;
    public const long WeekInMs = 7 * DayInMs;

    /// <summary>No game lasts a thousand years, and every date up to then can be written.</summary>
    public const long End = 1000 * 365 * DayInMs;

    long _worldTime;
    int _currentMinutes;

    public enum TimeMode
    {
        Minute,
        Hour,
        Day,
        Week,
    }

    /// <summary>Hears the seconds of every step, also when no time passes.</summary>
    public EventList<float> OnTimer { get; } = new();

    /// <summary>How many seconds of world time pass in one of game time.</summary>
    public int TimeScale { get; set; } = 1;

    public long Time => _worldTime;

    public int Days => (int)(Time / DayInMs);

    /// <summary>The day of the week, 0 to 6.</summary>
    public int Days7 => Days % 7;

    public int Week => (int)MathF.Ceiling(Days / 7f);

    public int Hours => (int)(Time / HourInMs);

    public int Hours24 => Math.Abs(Hours) % 24;

    public int Hours12 => Math.Abs(Hours) % 12;

    public int Minutes => (int)(Time / MinuteInMs);

    public int SecondsDay => (int)(Time / TimeInMs % 86400);

    /// <summary>From six in the morning until nine in the evening.</summary>
    public bool InDayTime => Weather.GetDay(Hours24);

    public static long ToTime(int value, TimeMode mode) => value * mode switch
    {
        TimeMode.Hour => HourInMs,
        TimeMode.Day => DayInMs,
        TimeMode.Week => WeekInMs,
        _ => MinuteInMs,
    };

    public bool InTimeRange(long start, long end) => start <= Time && Time < end;

    /// <summary>The whole steps that have passed since a moment.</summary>
    public int GetSteps(long since, long step) => (int)((Time - since) / (double)step);

    public void SetStartWorldTime(long time) => _worldTime = time;

    /// <summary>The moment that a save tells, which may be damaged.</summary>
    public static long Read(JNode node) => Math.Clamp(node["worldTime"].AsGameTime, 0, End);

    /// <summary>A leap, which ends where the clock does. Timers that fall due in it run with the next frame.</summary>
    public void ScrollTime(long time)
    {
        time = Math.Clamp(time, Math.Min(-_worldTime, 0), Math.Max(End - _worldTime, 0));
        _worldTime += time;
        OnTimer.Raise(time / 1000f);
    }

    public void Serialize(JNode node) => node["worldTime"].AsGameTime = _worldTime;

    public void Deserialize(JNode node)
    {
        _worldTime = Read(node);
        _currentMinutes = Minutes;
    }
}
