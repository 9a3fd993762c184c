namespace Zelk;

/// <summary>Heals the player, and the party if it is asked to.</summary>
public sealed class HealNode : StateNode
{
    int hp = 999;
    bool withTeammate;

    public override void Start()
    {
        if (TryGetPlayer(out var player))
            player.Heal(hp, true);
        if (!withTeammate)
            return;
        foreach (var mate in Game.World.GetAllTeamMates())
            mate.Heal(hp, true);
    }

    protected override void Keys(NodeKeys keys)
    {
        keys.Number("hp", ref hp);
        keys.Flag("withTeammate", ref withTeammate, usual: false);
    }
}
