/*
 * Compares the clock's Days7 with the chosen Day cast to int, so Sun matches 0 and Sat matches 6.
 */
namespace Zelk;

/// <summary>Asks for the day of the week.</summary>
public sealed class IsDayNumberNode : StateNode
{
    Day day;

    public enum Day
    {
        Sun,
        Mon,
        Tue,
        Wed,
        Thu,
        Fri,
        Sat,
    }

    public override void Start() => Done(Game.World.worldTime.Days7 == (int)day);

    protected override void Keys(NodeKeys keys) => keys.Choice("day", ref day);
}
