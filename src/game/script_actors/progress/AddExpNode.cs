/*
 * Grants exp through GainExp and shows its result, adding a share for intelligence unless
 * ignoreIntellect is set or there is no player character.
 */
namespace Zelk;

/// <summary>Rewards the player, and clever ones more.</summary>
public sealed class AddExpNode : StateNode
{
    int exp;
    bool ignoreIntellect;

    public override void Start()
    {
        var amount = exp;
        // Intelligence is a percentage here: 60 with 50 exp adds 30, making 80.
        if (!ignoreIntellect && Game.World.PlayerCharacter.Exists(out var player))
            amount += (int)MathF.Round(player.Character.Stats.Intelligence * 0.01f * exp, MidpointRounding.ToEven);
        Game.World.Msg(true, "notification.you.exp", Game.World.GainExp(amount));
    }

    protected override void Keys(NodeKeys keys)
    {
        keys.Number("exp", ref exp);
        keys.Flag("ignoreIntellect", ref ignoreIntellect, usual: false);
    }
}
