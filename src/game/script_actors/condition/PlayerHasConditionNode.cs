/*
 * Start answers for four condition types and says no to others. Suffers has no such limit, and
 * other nodes ask it about Hallucinating and ZooMan.
 */
namespace Zelk;

/// <summary>Does the player feel poison, radiation or an addiction?</summary>
public sealed class PlayerHasConditionNode : StateNode
{
    ConditionType conditionType = ConditionType.Radiation;

    public override void Start() =>
        Done(conditionType is ConditionType.ToxicGas or ConditionType.Radiation or ConditionType.AlcoholAddiction or ConditionType.DrugAddiction
            && Suffers(conditionType));

    /// <summary>
    /// False without a player, or when the entry for this type is null.
    /// </summary>
    internal static bool Suffers(ConditionType type) =>
        TryGetPlayer(out var player) && player.Character.Conditions[(int)type] is { Level: not ConditionLevel.Normal };

    protected override void Keys(NodeKeys keys) => keys.Choice("conditionType", ref conditionType, required: true);
}
