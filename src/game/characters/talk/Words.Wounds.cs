/*
 * Turns the outcome of blows, healing and mishaps into log lines and texts over the head. The log
 * goes through Tell, which adds the gender ending and the short name, or through TellOfParty,
 * which keeps quiet about strangers. The texts go through Popup, which shows nothing when the
 * player has switched them off; PopupOrRemark then speaks the line instead.
 */
using System.Globalization;
using static Zelk.CharacterComponent;

namespace Zelk;

/// <summary>What a fight does to the character.</summary>
sealed partial class Words
{
    public void Hurt(Hit hit)
    {
        var part = hit.Aim switch
        {
            Aim.Torso => "_body",
            Aim.Eyes => "_eyes",
            Aim.Head => "_head",
            Aim.Hands => "_hand",
            Aim.Legs => "_leg",
            _ => "",
        };
        // Only humans have lines for each body part: a critical hit to the head of a man gives
        // "damage_head_crit", while a creature gets the stray or the plain line.
        var key = hit.IsCritical && owner.IsHuman ? $"notification.battle.damage{part}_crit" : hit.IsStray ? "notification.battle.opsdamage" : "notification.battle.damage";
        // A critical hit on a human with no known part would ask for "damage_crit", so the log
        // line is left out, though the popups still come.
        if (!hit.IsCritical || !owner.IsHuman || part.Length > 0)
            Tell(false, key, hit.Damage);
        // A blow without damage is logged, but nothing rises over the head, not even the word for
        // a critical hit.
        if (hit.Damage <= 0)
            return;
        // This goes before the number because popups of one frame are spaced in the order of the
        // calls.
        if (hit.IsCritical)
            Popup(Localization.Localize("popups.crit"), Tone.Harm);
        Popup("-" + hit.Damage, Tone.Harm);
    }

    /// <summary>Lost hit points to something other than a blow; given below zero.</summary>
    public void Weakened(int hp)
    {
        // The log takes the loss as a positive amount, while the popup keeps the sign: -7 is
        // logged as 7 and shown as "-7".
        TellOfParty(false, "notification.battle.damage", -hp);
        Popup(hp.ToString(CultureInfo.InvariantCulture), Tone.Harm, 1);
    }

    public void Healed(int hp)
    {
        TellOfParty(true, "notification.battle.heal", hp);
        // Healing of zero is still logged for the party, but "+0" is not shown.
        if (hp > 0)
            Popup("+" + hp, Tone.Healing, 1);
    }

    /// <summary>Recovered in the middle of a fight.</summary>
    public void Regained(int hp)
    {
        Tell(true, "notification.battle.heal", hp);
        Popup("+" + hp, Tone.Healing, 0.5f);
    }

    public void Disarmed()
    {
        Tell(true, "notification.battle.drop");
        Popup(Localization.Localize("popups.drop"), Tone.Harm);
    }

    public void Blinded()
    {
        Tell(true, "notification.battle.blind");
        Popup(Localization.Localize("popups.blind"), Tone.Harm);
    }

    public void Stunned()
    {
        var text = !owner.IsHuman ? "popups.stun" : owner.IsMale ? "popups.stun_male" : "popups.stun_fm";
        Popup(Localization.Localize(text), Tone.Harm);
    }

    /// <summary>Its attack hit nobody.</summary>
    public void Missed() => Tell(false, "notification.battle.missed");

    /// <summary>The attack does more than usual.</summary>
    public static void CriticalHit() => Game.World.Msg(false, "notification.battle.critical");

    /// <summary>Its blade broke.</summary>
    public void Broken()
    {
        if (owner.IsPlayer)
            Game.World.Msg(true, "notification.battle.bladebroken");
        PopupOrRemark("popups.broken", "notification.battle.bladebroken_whoop");
    }

    /// <summary>Its weapon is stuck.</summary>
    public void Jammed() => PopupOrRemark("notification.battle.weaponjam", "notification.battle.weaponjam");

    public void Died() => Tell(false, "notification.battle.dead");

    /// <summary>The dead don't finish their sentences.</summary>
    public void Cease()
    {
        // The HUD may have no such object, and then there is nothing to silence.
        if (Game.World.HUD.m_Whoop != null)
            Game.World.HUD.m_Whoop.Silence(owner.SceneObject);
    }

    /// <summary>
    /// The ending is part of the key, so each key used here needs a text for every ending; a man's
    /// is empty and leaves the key bare.
    /// </summary>
    void Tell(bool notification, string key) => Game.World.Msg(notification, key + owner.GetGenderPostID(), owner.GetShortName());

    void Tell(bool notification, string key, int amount) => Game.World.Msg(notification, key + owner.GetGenderPostID(), owner.GetShortName(), amount);

    void TellOfParty(bool notification, string key, int amount)
    {
        if (owner.IsPlayerOrTeammate)
            Tell(notification, key, amount);
    }
}
