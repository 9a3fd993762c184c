/*
 * Turns the hands in every step, but rewrites a label only when its content has changed. The
 * fields shown, shownMinutes and shownPlace remember what was written last; UpdateText forgets the
 * place, so that the next step localizes its name anew.
 */
using System.Globalization;
using System.Numerics;

namespace Zelk;

/// <summary>The clock of the play screen, and the date.</summary>
public sealed class ClockDateHUD : Component, ILocalizedText
{
    SceneObject arrowHour = null!;
    SceneObject arrowMinute = null!;
    Label textDate1 = null!;
    Label textDate2 = null!;
    Label textDate3 = null!;

    /// <summary>The hour in figures, and where it is that late; none where the template leaves them out.</summary>
    Label? textTime;
    Label? textPlace;

    [NonSerialized]
    (int Day, int Month, int Year) shown;

    [NonSerialized]
    int shownMinutes = -1;

    [NonSerialized]
    string? shownPlace;

    void ILocalizedText.UpdateText() => shownPlace = null;

    protected override void OnStep()
    {
        var time = Game.World.worldTime;
        // Twelve hours share the circle at 30 degrees each and sixty minutes at 6 each, so a
        // quarter past puts the minute hand at -90.
        arrowHour.LocalEuler = new Vector3(0, 0, -30 * time.Hours12);
        arrowMinute.LocalEuler = new Vector3(0, 0, -6 * (time.Minutes % 60));
        ShowTime(time);
        ShowPlace(Game.World.LevelName ?? "");
        Game.World.GetYearMonthDay(out var year, out var month, out var day);
        if ((day, month, year) == shown)
            return;
        shown = (day, month, year);
        textDate1.Text = day.ToString(CultureInfo.InvariantCulture);
        textDate2.Text = month.ToString(CultureInfo.InvariantCulture);
        textDate3.Text = year.ToString(CultureInfo.InvariantCulture);
    }

    void ShowTime(WorldTime time)
    {
        if (textTime == null || time.Minutes == shownMinutes)
            return;
        shownMinutes = time.Minutes;
        // The minutes are cut to the hour and padded to two figures: a count of 125 is written as
        // 05.
        textTime.Text = string.Create(CultureInfo.InvariantCulture, $"{time.Hours24}:{Math.Abs(time.Minutes) % 60:00}");
    }

    void ShowPlace(string level)
    {
        if (textPlace == null || level == shownPlace)
            return;
        shownPlace = level;
        var key = "location." + level.ToLowerInvariant();
        // A level without a text blanks the label, so the name of the place before does not stay.
        textPlace.Text = Localization.HasKey(key) ? Localization.Localize(key) : "";
    }
}
