namespace Zelk;

/// <summary>Has at least that many of its hit points, in percent.</summary>
public sealed class CheckHPNode : LeafNode
{
    int percent = 50;

    protected override BehaviourResult Act(CharacterComponent who) => Answer(who.Character.HP * 100f / who.Character.Stats.HitPoints >= percent);

    protected override void Keys(NodeKeys keys) => keys.Number("percent", ref percent, missing: 0);
}
