namespace Zelk;

public sealed partial class PlayerControl
{
    const string Stolen = "_stolen_";
    const int StealingReach = 4;
    const int VictimsAnger = -50;

    public bool ReachesVictim => stealInteractive != null && GetTargetDistance(stealInteractive.Position) <= StealingReach;

    /// <summary>
    /// True when the victim noticed nothing. Whoever only looks whether it would go well takes nothing and learns nothing.
    /// </summary>
    public bool TrySteal(Item item, bool steal)
    {
        var victim = stealInteractive as CharacterComponent;
        if (victim == null || Game.World.gameEvents.OnTrySteal(victim, item) || !ReachesVictim)
            return false;
        // Nobody fails in the first lesson.
        if (CharacterComponent.HasPerk(CharacterStats.Perk.Prologue))
            return true;
        var alertness = victim.Character.Stats.Alertness;
        if (alertness >= CharacterComponent.GetDice(0, CharacterComponent.Character.Stats.Steal))
        {
            OnCaught(victim);
            return false;
        }
        if (!steal)
            return true;
        if (item.fraction != Stolen)
            Game.World.Msg(false, "notification.steal", Game.World.GainExp(alertness / 10));
        item.fraction = Stolen;
        return true;
    }

    public bool TryRepair(int level) =>
        CharacterComponent.GetDice(0, level - CharacterComponent.Character.Stats.Science + 100) < 50;

    void OnCaught(CharacterComponent victim)
    {
        var world = Game.World;
        world.Msg(false, "notification.failsteal");
        victim.Character.AddKey(GameConstants.KEY_ROBBED);
        var fraction = victim.Character.fraction;
        if (fraction.Length == 0)
            victim.Character.SetRelationship(0);
        else
            victim.Character.AddRelationship(VictimsAnger);
        if (victim.IsEnemy(CharacterComponent))
        {
            world.relationship.Set(CharacterComponent, victim, 0);
            // Who never fights runs from a thief as from a blow.
            if (victim.AiBehavior == CharacterProto.AIBehavior.Passive)
            {
                victim.ShoutAtThief(fraction);
                victim.Controller?.OnAttacked(CharacterComponent);
            }
            // The fight closes the pocket, and whoever is caught keeps what was laid out already.
            world.HUD.Barter.CollectStolenItems();
            world.battle.ToBattle(victim, true);
            world.battle.ToBattle(CharacterComponent, true);
            world.gameEvents.OnCharacterWantBattle(victim, CharacterComponent);
            return;
        }
        victim.ShoutAtThief(fraction);
    }
}
