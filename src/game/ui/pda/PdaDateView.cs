/*
 * Redraws time, date and weekday when the minute of the world clock changes. OnEnable hooks Setup
 * to the clock's timer and draws once; OnDisable unhooks it. In the training camp only the time is
 * shown.
 */
namespace Zelk;

/// <summary>The time, the date and the day of the week.</summary>
public sealed class PdaDateView : Component
{
    const string TRAINING_CAMP = "TrainingCamp";

    LocText _time = null!;
    Label _dayOfWeek = null!;
    Label _date = null!;

    /// <summary>
    /// Minutes count up from zero, so -1 forces the next drawing.
    /// </summary>
    [NonSerialized]
    long _shownMinute = -1;

    /// <summary>
    /// Takes a parameter to fit the timer; the time itself is read from the world clock.
    /// </summary>
    public void Setup(float diff)
    {
        var world = Game.World;
        var time = world.worldTime;
        var minute = time.Time / WorldTime.MinuteInMs;
        if (minute == _shownMinute)
            return;
        _shownMinute = minute;
        _time.SetTextValues(time.Hours24, time.Minutes % 60);
        if (world.LevelName == TRAINING_CAMP)
        {
            _date.Text = _dayOfWeek.Text = "";
            return;
        }
        world.GetYearMonthDay(out var year, out var month, out var day);
        _date.Text = Game.Format(Localization.Localize("mobile.time.date"), day, month, year);
        _dayOfWeek.Text = Game.GetDateByTime(time.Time, Game.DayTimeFormat.FullDayNameOnly);
    }

    protected override void OnEnable()
    {
        // Reopening within the same minute has to draw again, as the level may be another by then.
        _shownMinute = -1;
        Game.World.worldTime.OnTimer.Add(Setup);
        // It may be drawn before the clock moves.
        Setup(0);
    }

    protected override void OnDisable() => Game.World.worldTime.OnTimer.Remove(Setup);
}
