/*
 * Gives midnight of a stored day in the year asked for; a fixed year overrides that year.
 */
namespace Zelk;

public sealed partial class PublicEventMenu
{
    public sealed class EventDate
    {
        /// <summary>0 is every year.</summary>
        public int year;

        public int month = 1;
        public int day = 1;

        public DateTime MidnightIn(int thisYear) => new(year == 0 ? thisYear : year, month, day);
    }
}
