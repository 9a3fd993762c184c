namespace Zelk;

/// <summary>Goes on when anybody is stunned.</summary>
public sealed class StunEventNode : EventNode
{
    protected override void Listen(GameEvents events) => events.onStun += Happened;

    protected override void Ignore(GameEvents events) => events.onStun -= Happened;
}
