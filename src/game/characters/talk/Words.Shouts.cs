/*
 * Picks the line a character calls out when it is hit, missed or asked to make room. AnswerHit
 * with a Hit sorts blows into friendly fire, critical or ordinary, and each branch asks CanShoutAt
 * before anything is said. The chosen kind becomes a localization key in Shout, with a random
 * number at its end, and Say puts the text over the head. GiveWay stands apart, since its texts
 * belong to a named character.
 */
using static Zelk.CharacterComponent;

namespace Zelk;

/// <summary>What people shout when they are hit.</summary>
sealed partial class Words
{
    const int FrequentShouts = 10;
    const int Shouts = 5;
    const int GivewayWords = 5;

    /// <summary>Of a hundred hits, so many more than one are worth a word.</summary>
    const int HitShout = 10;

    /// <summary>The one word that fits who hit it, where, and with what effect.</summary>
    public void AnswerHit(Hit hit, bool dropped, bool blinded)
    {
        var attacker = hit.Attacker;
        if (attacker == null)
            return;
        // This comes before the test for a critical hit, so a teammate whom the player hits
        // critically still answers with the friendly fire line.
        if (attacker.IsPlayer && owner.IsTeamMate)
            AnswerFriend(attacker);
        else if (hit.IsCritical)
            AnswerCritical(attacker, hit.Aim, dropped, blinded);
        else
            AnswerHit(attacker, hit.Aim, hit.IgnoresArmor);
    }

    public void AnswerFriend(CharacterComponent attacker)
    {
        if (CanShoutAt(attacker))
            Shout("friendly_fire", FrequentShouts, Tone.Warning);
    }

    public void AnswerCritical(CharacterComponent attacker, Aim aim, bool drop, bool blind)
    {
        if (!CanShoutAt(attacker) || owner.IsMute)
            return;
        // The first matching arm wins: a critical hit to the eyes that also blinds gives
        // "blind_crit", and one that also makes the victim drop something gives "drop_crit". An
        // aim without an arm stays silent.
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
            Shout(wound, FrequentShouts, Tone.Harm);
    }

    public void AnswerHit(CharacterComponent attacker, Aim aim, bool force)
    {
        // A hit that ignores armor skips the dice, but not the other conditions.
        if (!CanShoutAt(attacker) || owner.IsMute || (!force && Rand.ForShow.Range(0, 100) > HitShout))
            return;
        var part = aim switch { Aim.Eyes => "eyes", Aim.Head => "head", _ => "body" };
        // The attacker's gender stands first: a woman who hits a man in the head gives
        // "head_female_hit_male". Hands, legs and torso share "body".
        Shout($"{part}_{GenderOf(attacker)}_hit_{GenderOf(owner)}", Shouts, Tone.Plain);
    }

    public void AnswerMiss(CharacterComponent attacker)
    {
        if (CanShoutAt(attacker) && !owner.IsMute && Rand.ForShow.Range(0, 100) <= HitShout)
            Shout($"{GenderOf(attacker)}_miss_{GenderOf(owner)}", Shouts, Tone.Plain);
    }

    public void GiveWay(CharacterComponent cc)
    {
        var key = $"giveway.{cc.Name}.{Rand.ForShow.Range(0, GivewayWords)}";
        // Names without such texts are common enough to be checked for, so nothing is shown when
        // the drawn key is missing.
        if (Localization.HasKey(key))
            Game.World.HUD.Whoop(Localization.Localize(key), owner.GetWhoopPosition, cc.SceneObject, ColorOf(Tone.Plain), null);
    }

    static string GenderOf(CharacterComponent person) => person.GetGenderPostID().Length == 0 ? "male" : "female";

    bool CanShoutAt(CharacterComponent attacker) => owner.Character.IsAI && !owner.IsDead && !owner.HasStun && owner.IsHuman && attacker.IsHuman;

    void Shout(string kind, int texts, Tone tone) => Say(Localization.Localize($"whoop.{kind}.{Rand.ForShow.Range(0, texts)}"), tone);
}
