/*
 * Picks a random localized line for a character that has been hit and hands it to the HUD to show.
 * Each public method turns one sort of hit into a text kind and a colour once CanShoutAt has
 * passed both sides, and Shout then builds the key. Nothing is stored between calls.
 */
namespace Zelk;

/// <summary>What people shout when they are hit.</summary>
public sealed partial class CharacterComponent
{
    const int FrequentShouts = 10;
    const int Shouts = 5;

    /// <summary>Of a hundred hits, so many more than one are worth a word.</summary>
    const int HitShout = 10;

    /// <summary>Somebody of the player's own side hit them.</summary>
    public void ShowFrendlyFireWhoop(CharacterComponent attacker)
    {
        if (CanShoutAt(attacker))
            Shout("friendly_fire", FrequentShouts, PlayerHUD.FrendlyFireWhoopColor);
    }

    public void ShowCritHitWhoop(CharacterComponent attacker, Aim aim, bool drop, bool blind)
    {
        if (!CanShoutAt(attacker) || IsMute)
            return;
        // Arms are tried from the top, so drop outranks blind and both outrank the aimed part:
        // drop with Aim.Eyes gives drop_crit. An aim without an arm gives null, and nothing is
        // shouted.
        var wound = (drop, blind, aim) switch
        {
            (true, _, _) => "drop_crit",
            (_, true, _) => "blind_crit",
            (_, _, Aim.Torso) => "body_crit",
            (_, _, Aim.Eyes) => "eyes_crit",
            (_, _, Aim.Head) => "head_crit",
            (_, _, Aim.Hands) => "hand_crit",
            (_, _, Aim.Legs) => "leg_crit",
            _ => null,
        };
        if (wound is not null)
            Shout(wound, FrequentShouts, PlayerHUD.RedWhoopColor);
    }

    /// <param name="force">Surely, and not only now and then.</param>
    public void ShowHitWhoop(CharacterComponent attacker, Aim aim, bool force)
    {
        // With force the roll is skipped; otherwise a roll of 10 still shouts and 11 doesn't.
        if (!CanShoutAt(attacker) || IsMute || (!force && Rand.Range(0, 100) > HitShout))
            return;
        var part = aim switch { Aim.Eyes => "eyes", Aim.Head => "head", _ => "body" };
        // The attacker's gender comes first: a man who hits a woman in the eyes gives
        // eyes_male_hit_female.
        Shout($"{part}_{GenderOf(attacker)}_hit_{GenderOf(this)}", Shouts, PlayerHUD.DefaultWhoopColor);
    }

    bool IsMute => Character.CharProto is var proto && proto != null && proto.HasSpecialty(CharacterProto.SpecialtyMask.Mute);

    static string GenderOf(CharacterComponent person) => person.GetGenderPostID().Length == 0 ? "male" : "female";

    bool CanShoutAt(CharacterComponent attacker) => Character.IsAI && !IsDead && !HasStun && IsHuman && attacker.IsHuman;

    void Shout(string kind, int texts, Color color) =>
        Game.World.HUD.Whoop(Localization.Localize($"whoop.{kind}.{Rand.Range(0, texts)}"), GetWhoopPosition, SceneObject, color, null);
}
