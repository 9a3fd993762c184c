namespace Zelk;

public sealed partial class PublicEventMenu
{
    public sealed class EventDate
    {
        public int year = 1;
        public int month = 1;
        public int day = 1;

        public DateTime Midnight => new(year, month, day);
    }
}
