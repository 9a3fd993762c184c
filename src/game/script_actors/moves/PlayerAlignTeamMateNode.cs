namespace Zelk;

/// <summary>The party gathers behind the player.</summary>
public sealed class PlayerAlignTeamMateNode : StateNode
{
    public override void Start()
    {
        if (TryGetPlayer(out var player))
            Game.World.AlignTeamMate(player.Position, true);
    }
}
