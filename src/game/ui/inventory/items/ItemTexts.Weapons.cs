/*
 * Describes a weapon for one reader: TellSkill names the skill and perks, and TellUse tells
 * damage, range, ammunition, firing modes and requirements. Both need a weapon that has a
 * prototype. The numbers depend on the reader, whose fists and melee bonus may add to the damage
 * and whose stats decide which requirements are marked as unmet. GetDamage and the range names are
 * public and can be used apart from these texts.
 */
using System.Globalization;

namespace Zelk;

static partial class ItemTexts
{
    const int RangeShort = 10;
    const int RangeMid = 24;
    /// <summary>
    /// The spread texts are keyed by number from 0 up to this, so raising it calls for another
    /// text.
    /// </summary>
    const int WidestSpread = 2;

    /// <summary>
    /// The limits belong to the nearer name. With 10 and 24, a value of 1 is melee, 2 to 10 short,
    /// 11 to 24 mid and 25 long.
    /// </summary>
    public static string GetRangeName(int value, int rangeShort, int rangeMid) =>
        value < 2 ? "melee" : value > rangeMid ? "long" : value > rangeShort ? "mid" : "short";

    /// <summary>All kinds of weapons are measured alike.</summary>
    public static string GetDistanceName(int range, WeaponType wtype) =>
        Localization.Localize("playerinfo.distances." + GetRangeName(range, RangeShort, RangeMid));

    /// <summary>How far it reaches without being aimed. Some weapons know nothing but bursts.</summary>
    public static string GetDistanceName(WeaponProto proto) =>
        GetDistanceName((proto.IsModeAviable(ShotMode.Single) ? proto.Single : proto.Burst).Range, proto.weaponType);

    /// <summary>What a weapon does in somebody's hands: the hands themselves count too.</summary>
    public static (int Min, int Max) GetDamage(WeaponProto proto, Character holder)
    {
        var (min, max) = (proto.DamageMin, proto.DamageMax);
        // Fists add to both ends, but the holder's melee bonus below only to the upper one. An
        // unarmed close combat weapon of 2 to 5, with fists of 1 to 3 and a bonus of 4, does 3 to
        // 12.
        if (proto.IsUnarmedWeapon && holder.GetUnarmedWeaponProto(0).Exists(out var fists))
            (min, max) = (min + fists.DamageMin, max + fists.DamageMax);
        return (min, proto.IsCloseCombat ? max + holder.Stats.MeleeDamage : max);
    }

    static string TellSkill(Weapon weapon)
    {
        var proto = weapon.Prototype!;
        var skill = proto.weaponType switch
        {
            WeaponType.Pistol => "smallguns",
            WeaponType.Rifle => "bigguns",
            WeaponType.MeleeWeapon => "meleeweapons",
            WeaponType.Throw or WeaponType.ThrowWeapon => "throwing",
            WeaponType.UnarmedWeapon => "unarmed",
            WeaponType.AssaultRifle or WeaponType.MachineGun => "automaticfirearms",
            _ => "",
        };
        // A weapon type not listed above gets no skill line, but its perks are still told.
        var text = skill.Length == 0 ? "" : Fill("playerinfo.skill", Localization.Localize("skills." + skill));
        if (proto.Perks <= 0 && proto.PerksEx <= 0)
            return text;
        // Perks live in two separate enums, and the member with value 0 is skipped in each. The
        // key is the member's exact name, so renaming one changes which text is looked up.
        var perks = Enum.GetValues<WeaponPerk>().Where(x => x != 0 && proto.HasPerk(x)).Select(x => $"{x}")
            .Concat(Enum.GetValues<WeaponPerkEx>().Where(x => x != 0 && proto.HasPerkEx(x)).Select(x => $"{x}"));
        return text + Fill("playerinfo.weaponperk", ListPerks(perks.Select(x => "weaponperk." + x)));
    }

    static string ListPerks(IEnumerable<string> keys) => string.Concat(keys.Select(x => "\n - " + Localization.Localize(x)));

    static string TellUse(Weapon weapon, CharacterComponent reader)
    {
        var proto = weapon.Prototype!;
        var (min, max) = GetDamage(proto, reader.Character);
        // The line is dropped only when both ends are 0; a weapon of 0 to 5 still shows its
        // damage.
        var text = min == 0 && max == 0 ? "" : Fill("playerinfo.damage", min, max);
        text += Fill("playerinfo.range_name", GetDistanceName(proto));
        // Without a loaded ammunition prototype there is no label to show, so the count and
        // capacity are left out too.
        if (weapon.Ammo.Prototype.Exists(out var loaded))
            text += Fill("playerinfo.ammo", loaded.Label, weapon.Ammo.Count, proto.AmmoCapacity);
        return text + TellModes(proto.GetAviableModes()) + Section("playerinfo.requirement", ListRequirements(proto, reader));
    }

    static string TellModes(List<WeaponProto.Mode> modes)
    {
        // Max further down would throw on an empty list.
        if (modes.Count == 0)
            return "";
        var text = Fill("playerinfo.ap", string.Join('/', modes.Select(x => x.AP.ToString(CultureInfo.InvariantCulture))));
        // Action points list every mode, bursts only those with more than one shot: shots of 1, 3
        // and 10 give 3/10. With no such mode the spread is not told either.
        var bursts = string.Join('/', modes.Where(x => x.Shots > 1).Select(x => x.Shots.ToString(CultureInfo.InvariantCulture)));
        if (bursts.Length == 0)
            return text;
        // The widest mode decides, held within the texts there are: a dispersion of 5 is told as
        // 2.
        var spread = Math.Clamp(modes.Max(x => x.Dispersion), 0, WidestSpread);
        return text + Fill("playerinfo.spread", Localization.Localize($"playerinfo.spread_value.{spread}")) + Fill("playerinfo.burstshots", bursts);
    }

    static string ListRequirements(WeaponProto proto, CharacterComponent reader)
    {
        var list = "";
        foreach (var (type, value) in proto.Requirements.Select(x => (x._type, x._value)))
        {
            // Meeting the value exactly is enough, and SP_NoST waives strength but no other
            // requirement.
            var met = reader.Character.Stats.GetFinalValue(type) >= value
                || (type == Modifier.ModifyType.Strength && reader.HasPerk(CharacterStats.Perk.SP_NoST));
            // Only the number is coloured when unmet; the name of the stat stays plain.
            AddLine(ref list, Fill("playerinfo.modifier", met ? value : GameUtils.GetColorInt(value, Red), NameOf(type)));
        }
        return list;
    }
}
