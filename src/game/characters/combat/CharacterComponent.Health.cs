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
            Words.Weakened(hp);
            return;
        }
        if (now >= most)
        {
            if (showNothing)
                Words.Healed(0);
            return;
        }
        var gain = Math.Min(now + hp, most) - now;
        Words.Healed(gain);
        character.HP = now + gain;
    }

    /// <summary>Recovers in the middle of a fight.</summary>
    internal void Regain(int hp)
    {
        Character.HP += hp;
        Words.Regained(hp);
    }

    /// <summary>By a script's will.</summary>
    public void Kill(KillMode mode)
    {
        if (IsDead)
            return;
        Character.HP = 0;
        Dead(null, mode);
    }
}
