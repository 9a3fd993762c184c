namespace Zelk;

/// <summary>Goes on with each minute of the world's time.</summary>
public sealed class OnMinuteTimeEventNode : EventNode
{
    protected override void Listen(GameEvents events) => events.onMinuteTimeEvent += Happened;

    protected override void Ignore(GameEvents events) => events.onMinuteTimeEvent -= Happened;
}
