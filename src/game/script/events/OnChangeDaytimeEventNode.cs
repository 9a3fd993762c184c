namespace Zelk;

public sealed class OnChangeDaytimeEventNode : EventNode
{
    protected override void Listen(GameEvents events) => events.onChangeDaytime += Happened;

    protected override void Ignore(GameEvents events) => events.onChangeDaytime -= Happened;
}
