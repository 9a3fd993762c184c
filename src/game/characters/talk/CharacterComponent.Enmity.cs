namespace Zelk;

public sealed partial class CharacterComponent
{
    /// <summary>Never fights, and minds its own skin instead. Who is alone has nowhere to go, and companions have been told to stay out of it.</summary>
    internal bool IsTimid => AiBehavior is CharacterProto.AIBehavior.Passive or CharacterProto.AIBehavior.Avoiding or CharacterProto.AIBehavior.Escape
        && !IsTeamMate && !(Character.CharProto.Exists(out var person) && person.IsAlone);

    /// <summary>
    /// The player's deed has made enemies of its whole faction. Of people that is told, since most never fight, and look
    /// as peaceful as before.
    /// </summary>
    internal void TurnFactionAgainst(CharacterComponent attacker)
    {
        var relations = Game.World.relationship;
        var (own, other) = (Character.FractionIdx, attacker.Character.FractionIdx);
        var isNews = IsHuman && Character.CharProto.Exists(out var person) && !person.IsAlone && own > Relationship.PlayerFractionIdx && relations.Get(own, other) > 0;
        relations.Set(own, other, 0);
        if (isNews)
            Game.World.Msg(true, "notification.faction_enemy", GetShortName());
    }
}
