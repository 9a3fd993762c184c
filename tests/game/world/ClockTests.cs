/*
 * Checks the world clock: unit conversion, calendar values, timers, the advance per frame, saved
 * time, date texts and the effects of waiting. Most tests set or scroll the clock, run a number of
 * frames through the test app, and then look at what callbacks have put into a list or counter.
 * Timers and minute events are raised by frames, not by the call that moves the time, so the frame
 * counts are part of what is checked.
 */
using JSon;
using Xunit;
using static Zelk.WorldTime;

namespace Zelk.Tests;

public sealed class ClockTests : IDisposable
{
    readonly TestWorld world = new();
    /// <summary>
    /// Field initializers run from top to bottom, and Game.World is read here, so the world must
    /// stay above this field.
    /// </summary>
    readonly WorldTime clock = Game.World.worldTime;

    public void Dispose() => world.Dispose();

    /// <summary>
    /// Five weeks are 5 * 7 * 86,400,000 ms, more than an int can hold. The unit given as 7 is
    /// counted as minutes, 3 * 60,000, and a negative count stays negative.
    /// </summary>
    [Theory]
    [InlineData(5, TimeMode.Week, 3024000000)]
    [InlineData(3, (TimeMode)7, 180000)]
    [InlineData(-1, TimeMode.Minute, -60000)]
    public void Spans_are_counted_in_units(int count, TimeMode unit, long time) => Assert.Equal(time, ToTime(count, unit));

    /// <summary>
    /// Daytime runs from 6:00 up to 20:59, and noon is hour 0 of twelve. Day 0 is a Sunday and
    /// weeks turn on Monday, so day 1 opens week 1, day 7 still belongs to it and day 8 opens week
    /// 2.
    /// </summary>
    [Theory]
    [InlineData(0, 20, 59, true, 0, 8)]
    [InlineData(0, 21, 0, false, 0, 9)]
    [InlineData(1, 5, 59, false, 1, 5)]
    [InlineData(7, 6, 0, true, 1, 6)]
    [InlineData(8, 12, 0, true, 2, 0)]
    public void The_calendar_follows_from_the_time(int day, int hour, int minute, bool daytime, int week, int hours12)
    {
        clock.SetStartWorldTime((day * DayInMs) + (hour * HourInMs) + (minute * MinuteInMs));
        Assert.Equal((daytime, week, hours12, hour, day % 7), (clock.InDayTime, clock.Week, clock.Hours12, clock.Hours24, clock.Days7));
        // 150 divided by 100 is cut toward zero, giving 1 and -1; rounding down would give -2 for
        // the second.
        Assert.Equal((1, -1), (clock.GetSteps(clock.Time - 150, 100), clock.GetSteps(clock.Time + 150, 100)));
    }

    [Fact]
    public void Timers_wait_some_frames_and_run_once()
    {
        var rings = new List<string>();
        // Removes timers that setting up the world may have left, so that only those added here
        // can ring.
        clock.ClearTimers();
        clock.AddTimer(0, () => { rings.Add("past"); clock.AddTimer(0, () => rings.Add("added")); });
        clock.AddTimer(clock.Time + HourInMs, () => rings.Add("later"));
        // Even a timer that is long due does not ring in the first three frames. By the fifth it
        // has, and so has the one its callback added.
        world.Test.App.RunFrames(3);
        Assert.Empty(rings);
        world.Test.App.RunFrames(2);
        Assert.Equal(["past", "added"], rings);
        clock.ScrollTime(HourInMs);
        // Scrolling makes the last timer due but does not run it; that takes the next frames.
        Assert.Equal(2, rings.Count);
        world.Test.App.RunFrames(2);
        Assert.Equal(["past", "added", "later"], rings);
    }

    [Fact]
    public void A_timer_that_moves_the_clock_or_fails_costs_no_other()
    {
        var ran = new List<string>();
        clock.ClearTimers();
        clock.AddTimer(clock.Time + 5000, () => ran.Add("late"));
        // The exception must cost neither the timer after it nor the one still waiting.
        clock.AddTimer(0, () => throw new InvalidOperationException("as asked"));
        // Changes both the time and the timer list while timers are being run. The scroll of
        // 10,000 ms makes "late", set for 5,000 ms, due as well.
        clock.AddTimer(0, () =>
        {
            clock.ScrollTime(10000);
            clock.AddTimer(1, () => ran.Add("added"));
        });
        world.Test.App.RunFrames(8);
        Assert.Equal(["late", "added"], ran);
    }

    [Fact]
    public void The_clock_stands_still_in_battle_but_is_heard()
    {
        var steps = new List<float>();
        var minutes = 0;
        Game.World.gameEvents.onMinuteTimeEvent += () => minutes++;
        clock.OnTimer.Add(steps.Add);
        var start = clock.Time;
        world.Test.App.RunFrames(1);
        // A frame is a sixtieth of a second, 16.67 ms, and the fraction is dropped. At scale 100
        // it is 1666 ms, so the sum is 1682 and not 1683: fractions are not carried over.
        Assert.Equal(16, clock.Time - start);
        clock.TimeScale = 100;
        world.Test.App.RunFrames(1);
        Assert.Equal(16 + 1666, clock.Time - start);
        Game.World.battle.InBattle = true;
        world.Test.App.RunFrames(1);
        // In battle listeners are still called, with a step of 0.
        Assert.Equal((3, 0f, 1682), (steps.Count, steps[^1], clock.Time - start));
        clock.ScrollTime(DayInMs);
        world.Test.App.RunFrames(2);
        // A scroll works even in battle. The whole day arrives as one step, in seconds, and raises
        // the minute event once, not 1440 times.
        Assert.Equal((86400f, 1), (steps[3], minutes));
    }

    /// <summary>
    /// A missing or unreadable time loads as 0. The large value does not fit an int, and the jump
    /// to it must not count as minutes that have passed.
    /// </summary>
    [Theory]
    [InlineData("{}", 0)]
    [InlineData("""{"worldTime":"soon"}""", 0)]
    [InlineData("""{"worldTime":"6000000000"}""", 6000000000)]
    public void A_saved_time_loads_without_ringing(string record, long time)
    {
        var rings = 0;
        Game.World.gameEvents.onMinuteTimeEvent += () => rings++;
        clock.Deserialize(JParser.Parse(record)!);
        Assert.Equal(time, clock.Time);
        world.Test.App.RunFrames(1);
        Assert.Equal(0, rings);
    }

    [Theory]
    [InlineData("en", Game.DayTimeFormat.FullDayName, "Sunday, May 01/2005 00:00")]
    [InlineData("en", Game.DayTimeFormat.NoTime, "Sun, May 01/2005")]
    [InlineData("ru", Game.DayTimeFormat.ShortDayName, "Вс, 1 мая 2005 00:00")]
    [InlineData("ru", Game.DayTimeFormat.FullDayNameOnly, "Воскресенье")]
    [InlineData("en", (Game.DayTimeFormat)9, "")]
    public void Dates_are_written_in_the_words_of_the_language(string language, Game.DayTimeFormat format, string text)
    {
        // Gives the language a text file of its own before Setup is asked to switch to it.
        world.Test.Write($"Texts/{language}/strings/x.json", """{ "a": "b" }""");
        Localization.Setup(language, true);
        Assert.Equal(text, Game.GetDateByTime(0, format));
    }

    /// <summary>
    /// The largest unit that fits is followed by the next smaller one, even when that is 0. Less
    /// than a minute gives no text.
    /// </summary>
    [Theory]
    [InlineData(25 * HourInMs, "1datatime.day 1datatime.hour")]
    [InlineData(48 * HourInMs, "2datatime.day 0datatime.hour")]
    [InlineData(61 * MinuteInMs, "1datatime.hour 1datatime.minute")]
    [InlineData(59_999, "")]
    public void Spans_are_written_in_two_units(long span, string text) => Assert.Equal(text, Game.GetDateDiffByTime(span));

    /// <summary>
    /// What counts is full hours passed on the clock, not time waited: 10:30 plus 59 minutes passes
    /// 11:00, while 10:00 plus 59 minutes passes none.
    /// </summary>
    [Theory]
    [InlineData(10.5, 59, 1)]
    [InlineData(10, 59, 0)]
    [InlineData(10, 600, 10)]
    public void Who_waits_heals_for_each_hour_begun(double hour, int minutes, int hours)
    {
        clock.SetStartWorldTime((long)(hour * HourInMs));
        var player = world.Player.Character;
        player.HungerAddiction!.Reset();
        player.ReceivedDamage.Set(20);
        Game.World.ScrollTime(minutes * MinuteInMs, true);
        // Integer division: 25 * 1 / 24 heals 1 and 25 * 10 / 24 heals 10.
        Assert.Equal(20 - (25 * hours / 24), player.ReceivedDamage.Value);
    }

    [Fact]
    public void A_subscriber_can_stop_a_scroll()
    {
        // The assignment through ref is what stops the scroll. The comparison only turns it into
        // an expression of type bool and yields false.
        Game.World.onScrollTime.Add((ref long time) => (time = 0) == 1);
        var start = clock.Time;
        world.Player.Character.ReceivedDamage.Set(20);
        Game.World.ScrollTime(DayInMs, true);
        Assert.Equal((start, 20), (clock.Time, world.Player.Character.ReceivedDamage.Value));
    }
}
