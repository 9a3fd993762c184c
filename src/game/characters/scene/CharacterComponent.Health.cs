/*
 * Changes hit points and shows the number over the character. Heal treats a negative amount as
 * damage and cuts a gain at the maximum; it doesn't call Dead, whereas Kill sets the points to
 * zero and calls it at once. Tell writes messages for the party alone, while the popups don't ask
 * who it is.
 */
namespace Zelk;

public sealed partial class CharacterComponent
{
    /// <summary>Changes the hit points and tells of it; asked to, the party hears even that nothing was healed.</summary>
    public void Heal(int hp, bool showNothing)
    {
        var character = Character;
        var (now, most) = (character.HP, character.Stats.HitPoints);
        if (hp < 0)
        {
            character.HP = now + hp;
            Tell(false, "notification.battle.damage", -hp);
            WhoopPopup(hp.ToString(System.Globalization.CultureInfo.InvariantCulture), PlayerHUD.RedWhoopColor, 1, 1);
            return;
        }
        if (now >= most)
        {
            if (showNothing)
                Tell(true, "notification.battle.heal", 0);
            return;
        }
        // At 95 of 100 a heal of 10 gains 5, and that is the number told. An amount of 0 is told
        // too, but raises no popup.
        var gain = Math.Min(now + hp, most) - now;
        Tell(true, "notification.battle.heal", gain);
        if (gain > 0)
            WhoopPopup("+" + gain, PlayerHUD.HealWhoopColor, 1, 1);
        character.HP = now + gain;
    }

    /// <summary>Recovers in the middle of a fight.</summary>
    internal void Regain(int hp)
    {
        Character.HP += hp;
        Game.World.Msg(true, "notification.battle.heal" + GetGenderPostID(), GetShortName(), hp);
        WhoopPopup("+" + hp, PlayerHUD.HealWhoopColor, 0.5f, 1);
    }

    /// <summary>By a script's will.</summary>
    public void Kill(KillMode mode)
    {
        if (IsDead)
            return;
        Character.HP = 0;
        Dead(null, mode);
    }

    void Tell(bool notification, string key, int amount)
    {
        if (IsPlayerOrTeammate)
            Game.World.Msg(notification, key + GetGenderPostID(), GetShortName(), amount);
    }
}
