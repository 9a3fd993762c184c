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
        var radius = NoticeRadius * (1 - (Character.Stats.Sneak / 100f)) * (HasPerk(Perk.SP_Sneak) ? 0.75f : 1);
        if (fraction.Length == 0 || radius <= 0)
            return null;
        var owners = Game.World.relationship.GetFractionIndex(fraction);
        return Array.Find(Game.World.GetCharactersInRadius(Position, radius, true), x =>
            x != this && x.IsHuman && !x.InSleep && x.Character.FractionIdx == owners && !x.Character.IsEnemy(Character.FractionIdx) && x.CheckVisibility(this));
    }

    /// <summary>False when somebody of the faction saw it, who shouts and thinks worse of the thief.</summary>
    public bool TrySteal(string fraction)
    {
        var witness = CanSteal(fraction);
        if (witness == null)
            return true;
        var proto = witness.Character.CharProto;
        if (proto == null || !proto.HasSpecialty(CharacterProto.SpecialtyMask.Mute))
            witness.ShoutAtThief(fraction);
        witness.Character.AddRelationship(ThiefRelation);
        if (witness.Character.IsEnemy(Character.FractionIdx))
            Game.World.relationship.Set(this, witness, 0);
        return false;
    }

    /// <summary>In the words of its faction, if that has any for thieves.</summary>
    public void ShoutAtThief(string fraction)
    {
        var shout = $".redhanded{GetDice(1, 4)}";
        var own = "whoop." + fraction + shout;
        Say(Localization.Localize(Localization.HasKey(own) ? own : "whoop.default" + shout), PlayerHUD.RedWhoopColor);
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
            if (friend == this || friend.Character.FractionIdx != Character.FractionIdx || (proto.SummonCheckVisibility && !CheckVisibility(friend)))
                continue;
            friend.Character.HotPursuit = PursuitTurns;
            Game.World.battle.ToBattle(friend, true);
        }
    }
}
