namespace Zelk;

/// <summary>Recovers by itself, and the player reads of it.</summary>
public sealed class BehaviorHealNode : LeafNode
{
    int HP;

    protected override BehaviourResult Act(CharacterComponent who)
    {
        var gain = Math.Min(HP, who.Character.Stats.HitPoints - who.Character.HP);
        who.Heal(HP, false);
        // The party's own recovery is told already.
        if (!who.IsPlayerOrTeammate)
            Game.World.Msg(true, "notification.battle.heal" + who.GetGenderPostID(), who.GetShortName(), gain);
        return BehaviourResult.Success;
    }

    protected override void Keys(NodeKeys keys) => keys.Number("HP", ref HP, missing: 0);
}
