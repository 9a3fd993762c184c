namespace Zelk;

/// <summary>Rewards the player for a game of chance, each time half as much at the same table.</summary>
public sealed class AddExpGamblingNode : StateNode
{
    const string StepKey = "_GAMBLING_STEP";

    int exp;

    public override void Start()
    {
        var step = Number(Owner?.GetValue(StepKey) ?? "") + 1;
        Owner?.AddKeyValue(StepKey, Plain(step));
        var share = step > 31 ? int.MaxValue : 1 << (step - 1);
        Game.World.Msg(true, "notification.you.exp", Game.World.GainExp(exp / share));
    }

    protected override void Keys(NodeKeys keys) => keys.Number("exp", ref exp, missing: 0);
}
