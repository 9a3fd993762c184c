namespace Zelk;

/// <summary>Everything turns a little more around the player.</summary>
public sealed class PlayerRollingNode : StateNode
{
    int roll;

    public override void Start()
    {
        if (TryGetPlayer(out var player))
            player.Character.Rolling?.Bulk(roll);
    }

    protected override void Keys(NodeKeys keys) => keys.Number("roll", ref roll, missing: 0);
}
