namespace Zelk;

/// <summary>Goes on once the player has opened the bag.</summary>
public sealed class OnInvetoryOpenEventNode : EventNode
{
    protected override void Listen(GameEvents events) => events.onInvetoryOpen += HappenedAtLast;

    protected override void Ignore(GameEvents events) => events.onInvetoryOpen -= HappenedAtLast;
}
