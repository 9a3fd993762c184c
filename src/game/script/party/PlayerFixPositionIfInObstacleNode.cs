namespace Zelk;

/// <summary>Moves the party out of whatever has appeared where they stand, and tells whether that was needed.</summary>
public sealed class PlayerFixPositionIfInObstacleNode : StateNode
{
    int radius = 1;
    int skipframes = 5;

    public override void Start()
    {
        if (Game.World.PlayerCharacter.Exists(out var player))
            player.Stop(false);
        Wait();
    }

    /// <summary>Obstacles need some frames to take their cells.</summary>
    protected override void OnUpdate()
    {
        if (--skipframes > 0)
            return;
        var moved = Game.World.PlayerCharacter.Exists(out var player) && Free(player);
        foreach (var mate in Game.World.GetAllTeamMates())
            moved |= Free(mate);
        Done(moved);
    }

    protected override void Keys(NodeKeys keys)
    {
        if (!keys.Writes || radius != 1)
            keys.Number("radius", ref radius);
    }

    bool Free(CharacterComponent who)
    {
        for (var ring = 1; ring <= radius; ring++)
        {
            who.FixPositionIfInObstacle(ring, out var found, out var elsewhere, out var free);
            if (elsewhere)
                who.Teleport(free, align: true, checkForObstacles: false);
            if (found)
                return elsewhere;
        }
        return false;
    }
}
