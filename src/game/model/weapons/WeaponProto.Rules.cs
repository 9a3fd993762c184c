/*
 * Works out what a weapon costs to use, which uses it offers, and how likely and how hard it
 * strikes. GetMode turns a ShotMode into the data of that use, and cost and availability start
 * from it. GetAPCost takes off what the character's perks save, and CalcMidDamage divides the
 * turn's points by the result. FindFaults wants 2 points or more for each offered mode, so that a
 * perk still leaves a cost above zero.
 */
using static Zelk.CharacterStats;
using static Zelk.Modifier;

namespace Zelk;

public partial class WeaponProto
{
    const int JamCost = 2;

    static readonly ShotMode[] AllModes = [ShotMode.Single, ShotMode.Aimed, ShotMode.Burst, ShotMode.Reload, ShotMode.Jam];

    /// <summary>
    /// A jam borrows the reload's data with its own cost. Mode is a struct, so the change stays in
    /// the copy.
    /// </summary>
    public Mode GetMode(ShotMode mode) => mode switch
    {
        ShotMode.Aimed => Aimed,
        ShotMode.Burst => Burst,
        ShotMode.Reload => Reload,
        ShotMode.Jam => Reload with { AP = JamCost },
        _ => Single,
    };

    /// <summary>What a use costs this character, who may have learned to be quick.</summary>
    public int GetAPCost(Character c, ShotMode mode)
    {
        // The first perk that fits returns, so savings don't add up: a pistol shot of 5 costs 4
        // even with both fast perks.
        var cost = GetMode(mode).AP;
        if (c.HasPerk(Perk.SP_FastPistol) && weaponType == WeaponType.Pistol && mode is not (ShotMode.Reload or ShotMode.Jam))
            return cost - 1;
        if (c.HasPerk(Perk.SP_DOG_FastAttack))
            return cost - 1;
        return mode == ShotMode.Reload && weaponType == WeaponType.Pistol && c.HasPerk(Perk.SP_Reload) ? cost - 1 : cost;
    }

    public bool IsModeAviable(ShotMode mode) => mode switch
    {
        ShotMode.Reload => Ammo.IsValid() && Reload.AP > 0,
        ShotMode.Jam => false,
        _ => GetMode(mode).AP > 0,
    };

    public List<Mode> GetAviableModes() => [.. AllModes.Where(IsModeAviable).Select(GetMode)];

    /// <summary>By how much a statistic falls short of what the weapon asks; 0 when it asks nothing.</summary>
    public int GetRequirementDiff(int v, ModifyType type)
    {
        // Positive means too little: asked 6, having 4 gives 2, having 8 gives -2. Only the first
        // requirement of the type counts.
        foreach (var requirement in Requirements)
            if (requirement._type == type)
                return requirement._value - v;
        return 0;
    }

    /// <summary>
    /// Chances don't add up either. The smallest one set wins, so Crit5 with Crit20 gives 5.
    /// </summary>
    public int GetCritChance() =>
        HasPerk(WeaponPerk.Crit2) ? 2
        : HasPerk(WeaponPerk.Crit4) ? 4
        : HasPerkEx(WeaponPerkEx.Crit5) ? 5
        : HasPerk(WeaponPerk.Crit6) ? 6
        : HasPerk(WeaponPerk.Crit10) ? 10
        : HasPerk(WeaponPerk.Crit15) ? 15
        : HasPerk(WeaponPerk.Crit20) ? 20
        : HasPerk(WeaponPerk.Crit50) ? 50
        : HasPerkEx(WeaponPerkEx.Crit100) ? 100
        : 0;

    /// <summary>Any weapon may stun by chance.</summary>
    public int GetStunChance() =>
        HasPerk(WeaponPerk.Stun2) ? 2
        : HasPerk(WeaponPerk.Stun5) ? 5
        : HasPerk(WeaponPerk.Stun8) ? 8
        : HasPerk(WeaponPerk.Stun10) ? 10
        : HasPerkEx(WeaponPerkEx.Stun15) ? 15
        : HasPerk(WeaponPerk.Stun20) ? 20
        : HasPerkEx(WeaponPerkEx.Stun25) ? 25
        : HasPerk(WeaponPerk.Stun40) ? 40
        : HasPerk(WeaponPerk.Stun60) ? 60
        : 1;

    /// <summary>The damage of a turn in which every attack hits.</summary>
    public int CalcMidDamage(Character c, ShotMode shotMode)
    {
        var cost = GetAPCost(c, shotMode);
        // The reload is that of the weapon in hand, whichever one is being rated.
        if ((c.Weapon?.Prototype).Exists(out var held) && held.AmmoCapacity == 1)
            cost += held.GetAPCost(c, ShotMode.Reload);
        // Both divisions round down: 10 points at cost 4 make 2 attacks, damage 5 to 10 averages
        // 7, and the result is 14.
        return cost == 0 ? 0 : c.Stats.ActionPoints / cost * ((DamageMin + DamageMax) / 2);
    }

    protected override IEnumerable<string> FindFaults()
    {
        if (Ammo.IsValid() && Collectable)
            yield return "a weapon that takes ammunition must not be collectable: a stack forgets what is loaded";
        foreach (var mode in AllModes)
            if (IsModeAviable(mode) && GetMode(mode).AP < 2)
                yield return $"{mode} must cost 2 action points or more, since perks take one off";
    }
}
