using static Zelk.CharacterStats;

namespace Zelk;

public sealed partial class CharacterComponent
{
    const float NoticeRadius = 14;
    const int ThiefRelation = -25;
    const int PursuitTurns = 4;
    const int SummonDistance = 20;

    /// <summary>The nearest of a faction who sees what the character does; none for things that belong to nobody.</summary>
    public CharacterComponent? CanSteal(string fraction)
    {
        if (fraction.Length == 0)
            return null;
        var owners = Game.World.relationship.GetFractionIndex(fraction);
        return FindWitnesses().FirstOrDefault(x => x.Character.FractionIdx == owners);
    }

    /// <summary>False when somebody of the faction saw it, who shouts and thinks worse of the thief.</summary>
    public bool TrySteal(string fraction)
    {
        var witness = CanSteal(fraction);
        if (witness == null)
            return true;
        if (!witness.IsMute)
            witness.ShoutAtThief(fraction);
        witness.ThinkWorseOf(this, ThiefRelation);
        Game.World.Msg(true, IsEnemy(witness) ? "notification.thief_enemy" : "notification.thief_seen", witness.GetShortName());
        return false;
    }

    /// <summary>In the words of its faction, if that has any for thieves.</summary>
    public void ShoutAtThief(string fraction)
    {
        var shout = $".redhanded{Rand.ForShow.Range(1, 5)}";
        var own = "whoop." + fraction + shout;
        Words.Say(Localization.Localize(Localization.HasKey(own) ? own : "whoop.default" + shout), Tone.Harm);
        Game.World.gameEvents.OnThiefCaught(this);
    }

    /// <summary>Remembers who attacked for some turns, and calls those of the faction who can see it.</summary>
    public void HotPursuit(CharacterComponent? attacker)
    {
        if (IsPlayerOrTeammate)
            return;
        Character.HotPursuit = PursuitTurns;
        if (Character.fraction.Length > 0)
            CallForHelp();
        else if (attacker != null)
            Character.battleTargets.Add(attacker.Name);
    }

    void CallForHelp()
    {
        var proto = Character.CharProto;
        if (proto == null || !proto.Summon)
            return;
        foreach (var friend in Game.World.GetCharactersInRadius(Position, proto.SummonAddDist + SummonDistance, true))
        {
            if (friend.Character.FractionIdx != Character.FractionIdx || (proto.SummonCheckVisibility && !CheckVisibility(friend)))
                continue;
            friend.Character.HotPursuit = PursuitTurns;
            Game.World.battle.ToBattle(friend, true);
        }
    }

    /// <summary>Who sees what the character does and is on good terms with it, the nearest first. Who sneaks is seen from close by only.</summary>
    IEnumerable<CharacterComponent> FindWitnesses()
    {
        var radius = NoticeRadius * (1 - (Character.Stats.Sneak / 100f)) * (HasPerk(Perk.SP_Sneak) ? 0.75f : 1);
        return radius <= 0 ? [] : Game.World.GetCharactersInRadius(Position, radius, true).Distinct().Where(x =>
            x != this && x.IsHuman && !x.InSleep && !x.Character.IsEnemy(Character.FractionIdx) && x.CheckVisibility(this));
    }

    /// <summary>Once somebody is angry enough, so is the whole faction.</summary>
    void ThinkWorseOf(CharacterComponent other, int change)
    {
        Character.AddRelationship(change);
        if (Character.IsEnemy(other.Character.FractionIdx))
            Game.World.relationship.Set(other, this, 0);
    }
}
