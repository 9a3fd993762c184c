/*
 * Picks the one condition of the player's character that matches the type and resets it, leaving
 * the others alone. Without a player nothing happens.
 */
namespace Zelk;

/// <summary>Cures the player of one thing.</summary>
public sealed class PlayerResetConditionNode : StateNode
{
    ConditionType conditionType = ConditionType.Radiation;

    public override void Start()
    {
        if (!TryGetPlayer(out var who))
            return;
        var player = who.Character;
        // A type without a case here passes silently, so a new ConditionType needs its own case to
        // be curable.
        switch (conditionType)
        {
            case ConditionType.ToxicGas:
                // The conditions may be null, here and in the cases below; then there is nothing
                // to reset.
                player.Toxic?.Reset();
                break;
            case ConditionType.Radiation:
                player.Radiation?.Reset();
                break;
            case ConditionType.AlcoholAddiction:
                player.AlcoholAddiction?.Reset();
                break;
            case ConditionType.DrugAddiction:
                player.DrugAddiction?.Reset();
                break;
            case ConditionType.HungerAddiction:
                player.HungerAddiction?.Reset();
                break;
            case ConditionType.Hallucinating:
                player.Hallucinating?.Reset();
                break;
            case ConditionType.ZooMan:
                player.ZooMan?.Reset();
                break;
            case ConditionType.Rolling:
                player.Rolling?.Reset();
                break;
        }
    }

    protected override void Keys(NodeKeys keys) => keys.Choice("conditionType", ref conditionType, required: true);
}
