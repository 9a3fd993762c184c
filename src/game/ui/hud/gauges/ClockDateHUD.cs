using System.Globalization;
using System.Numerics;

namespace Zelk;

/// <summary>The clock of the play screen, and the date.</summary>
public sealed class ClockDateHUD : Component
{
    SceneObject arrowHour = null!;
    SceneObject arrowMinute = null!;
    Label textDate1 = null!;
    Label textDate2 = null!;
    Label textDate3 = null!;

    [NonSerialized]
    (int Day, int Month, int Year) shown;

    protected override void OnStep()
    {
        var time = Game.World.worldTime;
        arrowHour.LocalEuler = new Vector3(0, 0, -30 * time.Hours12);
        arrowMinute.LocalEuler = new Vector3(0, 0, -6 * (time.Minutes % 60));
        Game.World.GetYearMonthDay(out var year, out var month, out var day);
        if ((day, month, year) == shown)
            return;
        shown = (day, month, year);
        textDate1.Text = day.ToString(CultureInfo.InvariantCulture);
        textDate2.Text = month.ToString(CultureInfo.InvariantCulture);
        textDate3.Text = year.ToString(CultureInfo.InvariantCulture);
    }
}
