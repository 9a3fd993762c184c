namespace Zelk;

/// <summary>Asks whether it is the season of a holiday.</summary>
public sealed class HasPublicEventNode : StateNode
{
    Game.PublicEvent evnt;

    public override void Start() => Done(Game.World.HasPublicEvent(evnt));

    protected override void Keys(NodeKeys keys) => keys.Choice("event", ref evnt);
}
