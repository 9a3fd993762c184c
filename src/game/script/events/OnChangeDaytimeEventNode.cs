namespace Zelk;

/// <summary>Goes on each time when day becomes night or night day.</summary>
public sealed class OnChangeDaytimeEventNode : EventNode
{
    protected override void Listen(GameEvents events) => events.onChangeDaytime += Happened;

    protected override void Ignore(GameEvents events) => events.onChangeDaytime -= Happened;
}
