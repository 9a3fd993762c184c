using System.Globalization;

namespace Zelk;

public sealed partial class Game
{
    static readonly DateTime FirstDay = new(2005, 5, 1);

    public delegate bool OnScrollTime(ref long time);

    public enum DayTimeFormat
    {
        FullDayName,
        ShortDayName,
        NoTime,
        FullDayNameOnly,
    }

    /// <summary>Whoever holds a time scroll up may change its length, and veto what waiting does.</summary>
    public List<OnScrollTime> onScrollTime { get; } = [];

    public static string GetDateByTime(long time, DayTimeFormat format)
    {
        var russian = Localization.Language == "ru";
        // Quoted, since each culture has separators of its own.
        var day = russian ? "d MMMM yyyy" : "MMMM dd'/'yyyy";
        var pattern = format switch
        {
            DayTimeFormat.FullDayName => $"dddd, {day} HH':'mm",
            DayTimeFormat.ShortDayName => $"ddd, {day} HH':'mm",
            DayTimeFormat.NoTime => $"ddd, {day}",
            DayTimeFormat.FullDayNameOnly => "dddd",
            _ => "",
        };
        if (pattern.Length == 0)
            return "";
        var culture = Localization.CultureInfo ?? CultureInfo.InvariantCulture;
        var date = DateOf(time).ToString(pattern, culture);
        // Months are no names there.
        return russian ? char.ToUpper(date[0], culture) + date[1..] : culture.TextInfo.ToTitleCase(date);
    }

    public static string GetClockByTime(long time) => DateOf(time).ToString("HH:mm", CultureInfo.InvariantCulture);

    /// <summary>A span of time in its two largest units.</summary>
    public static string GetDateDiffByTime(long duration)
    {
        var span = TimeSpan.FromSeconds(duration / 1000);
        if (span.Days >= 1)
            return $"{span.Days}{Localization.Localize("datatime.day")} {span.Hours}{Localization.Localize("datatime.hour")}";
        if (span.Hours >= 1)
            return $"{span.Hours}{Localization.Localize("datatime.hour")} {span.Minutes}{Localization.Localize("datatime.minute")}";
        return span.Minutes >= 1 ? $"{span.Minutes}{Localization.Localize("datatime.minute")}" : "";
    }

    public string GetDate() =>
        IsTutorialMode ? GetClockByTime(worldTime.Time) : GetDateByTime(worldTime.Time, DayTimeFormat.FullDayName);

    public void GetYearMonthDay(out int year, out int month, out int day) => DateOf(worldTime.Time).Deconstruct(out year, out month, out day);

    /// <summary>Moves the clock on at once. Whoever waits so long heals and finds the world gone on.</summary>
    public void ScrollTime(long time, bool wait)
    {
        var allowed = true;
        foreach (var subscriber in onScrollTime.ToArray())
            allowed = subscriber(ref time);
        wait &= allowed;
        var (hours, day) = (worldTime.Hours, worldTime.InDayTime);
        worldTime.ScrollTime(time);
        if (!wait)
            return;
        hours = worldTime.Hours - hours;
        if (hours > 0)
            HealParty(hours);
        if (hours > 20 || day != worldTime.InDayTime)
            HUD.ShowFlashSplash(1.5f);
        Weather.Invalidate();
        foreach (var behavior in Behaviors.ToArray())
        {
            // One that began before may have taken it away.
            if (behavior == null)
                continue;
            StopState(behavior.SceneObject);
            behavior.NeedUpdate(false);
        }
    }

    static DateTime DateOf(long time) => FirstDay.AddSeconds(time / 1000);

    void HealParty(int hours)
    {
        if (PlayerCharacter.Exists(out var player))
            HealByTime(player, hours);
        foreach (var mate in GetAllTeamMates())
            HealByTime(mate, hours);
    }

    /// <summary>Who is too hungry or too short a time at rest to recover isn't told so each time.</summary>
    static void HealByTime(CharacterComponent who, int hours)
    {
        var gain = who.Character.Stats.HealingRate * hours / 24;
        if (gain > 0)
            who.Heal(gain, false);
    }
}
