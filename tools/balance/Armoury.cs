using System.Reflection;
using Zelk.Engine;
using static Zelk.CharacterStats;

namespace Zelk.Balance;

/// <summary>Tries every weapon of the content on every suit of armour, by the game's own rules.</summary>
public static class Armoury
{
    /// <summary>In cells; shorter weapons are used face to face.</summary>
    public const int Distance = 5;

    /// <summary>What the user has learned of each kind of weapon.</summary>
    public const int Skill = 70;

    const int Primaries = 6;

    static readonly Stat[] Skills =
        [Stat.SmallGuns, Stat.BigGuns, Stat.AutomaticFirearms, Stat.Unarmed, Stat.MeleeWeapons, Stat.Throwing];

    public static (Outfit[] Outfits, WeaponRow[] Rows) Measure(string folder)
    {
        DataTypes.Add(Assembly.Load("Zelk.Game"));
        using var app = new App(new HeadlessHost(), folder);
        new SceneObject("Game").Add<Game>().Weather.UpdateDay(true);
        var outfits = Outfit.Find(Load<UniformProto>("Entities/Uniform/"));
        // What animals bite with, and the better fists of people who have practised, are nobody's choice.
        var natural = Load<CreatureProto>("Entities/Creature/").SelectMany(x => NotChosen(x, x.Unarmed1).Concat(NotChosen(x, x.Unarmed2))).Select(x => x.Get()).ToHashSet();
        var rows = Load<WeaponProto>("Entities/Weapon/").Where(x => !natural.Contains(x)).Select(x => Rate(x, outfits)).OrderBy(x => x.Weapon.Cost).ThenBy(x => x.Weapon.Name).ToArray();
        return (outfits, rows);
    }

    static IEnumerable<WeaponProtoRef> NotChosen(CreatureProto body, WeaponProtoRef[] own) =>
        body.creatureType == CreatureProto.CreatureType.Human ? own.Skip(1) : own;

    static IEnumerable<T> Load<T>(string folder) where T : DataAsset =>
        ResourceManager.LoadAll<T>(folder, ResourceManager.EXT_ASSET).Where(x => x.Name != "Fallback");

    static WeaponRow Rate(WeaponProto weapon, Outfit[] outfits)
    {
        var user = NewUser(weapon);
        ShotMode[] modes = [.. new[] { ShotMode.Single, ShotMode.Aimed, ShotMode.Burst }.Where(weapon.IsModeAviable)];
        var damage = outfits.Select(x => modes.Max(mode => Attack.PerActionPoint(user, weapon, mode, x.Wearer))).ToArray();
        var best = modes.MaxBy(mode => Attack.PerActionPoint(user, weapon, mode, outfits[0].Wearer));
        return new WeaponRow(weapon, best, modes.Max(x => weapon.GetMode(x).Range), damage);
    }

    /// <summary>Strong and skilled enough for the weapon.</summary>
    static Character NewUser(WeaponProto weapon)
    {
        var user = new Character { CharProto = new CharacterProto(), creatureProto = ResourceManager.Load<CreatureProto>("Entities/Creature/Man", ResourceManager.EXT_ASSET) };
        var stats = user.GetProtoStats()!;
        foreach (var primary in PrimaryToStatBinding.Keys)
            stats.SetPrimaryValue(primary, Math.Max(Primaries, weapon.GetRequirementDiff(0, ToModifyType(primary))));
        foreach (var skill in Skills)
            stats.GetBaseObservable(skill).Inc(Skill - user.Stats.GetValue(skill).Value);
        user.UpdateModifiers();
        return user;
    }
}
