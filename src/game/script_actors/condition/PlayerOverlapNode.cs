namespace Zelk;

/// <summary>Lets the party bump into things, or pass through them.</summary>
public sealed class PlayerOverlapNode : StateNode
{
    bool overlap;

    public override void Start()
    {
        if (TryGetPlayer(out var player))
            player.SetDetectCollision(overlap);
        foreach (var mate in Game.World.GetAllTeamMates())
            mate.SetDetectCollision(overlap);
    }

    protected override void Keys(NodeKeys keys) => keys.Flag("overlap", ref overlap);
}
