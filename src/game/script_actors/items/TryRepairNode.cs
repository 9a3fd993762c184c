namespace Zelk;

/// <summary>Can the player mend a thing that is so hard to mend?</summary>
public sealed class TryRepairNode : StateNode
{
    int value;

    public override void Start() => Done(Game.World.Player?.TryRepair(value) == true);

    protected override void Keys(NodeKeys keys) => keys.Number("value", ref value);
}
