namespace Zelk;

/// <summary>What protection leaves of a hit: first the threshold goes off, then the resistance in percent.</summary>
public static class HitDamage
{
    /// <summary>In percent, what a missile loses that has no ammunition of its own; blows lose nothing.</summary>
    public const int MissileResistance = 25;

    const int ShareWhenIgnored = 5;

    /// <summary>
    /// A hit that ignores armour still meets a fifth of it, but all of what its ammunition adds. Less than nothing when the
    /// armour was too strong by far.
    /// </summary>
    public static int Calc(float damage, int threshold, int resistance, int resistanceMod, bool ignoresArmor)
    {
        var divisor = ignoresArmor ? ShareWhenIgnored : 1;
        // Not below nothing, or what two kinds of protection hold off would become harm again.
        var passes = Math.Clamp(100 - resistanceMod - (resistance / divisor), 0, 100);
        var left = (damage - (threshold / divisor)) * passes / 100;
        return (int)MathF.Round(left);
    }

    /// <summary>What is added to the resistance of whoever this weapon hits.</summary>
    public static int GetResistanceMod(WeaponProto weapon, AmmoProto? ammo)
    {
        if (ammo != null)
            return ammo.ResistanceMod;
        return weapon.IsCloseCombat ? 0 : MissileResistance;
    }
}
