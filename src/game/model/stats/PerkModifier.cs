using static Zelk.CharacterStats;
using static Zelk.Modifier;

namespace Zelk;

/// <summary>The lasting changes that a perk brings, all other perks being mere marks that rules ask for.</summary>
sealed record PerkModifier(Perk Perk, PerkModifier.Change[] Changes)
{
    /// <summary>In the order in which screens list them.</summary>
    public static readonly PerkModifier[] All =
    [
        new(Perk.SP_AddSkill, [new(ModifyType.SkillRate, 3)]),
        new(Perk.SP_DOG_Damage, [new(ModifyType.MeleeDamage, 5)]),
        new(Perk.SP_DOG_Crit, [new(ModifyType.CriticalChance, 10)]),
        new(Perk.SP_Sequence, [new(ModifyType.Sequence, 20)]),
        new(Perk.SP_DOG_Sequence, [new(ModifyType.Sequence, 10)]),
        new(Perk.SP_DOG_Dodge, [new(ModifyType.ArmorClass, 7)]),
        new(Perk.SP_CarryWeight, [new(ModifyType.CarryWeight, 20, IsShare: true)]),
        new(Perk.SP_DOG_CarryWeight, [new(ModifyType.CarryWeight, 10000)]),
        new(Perk.SP_HP, [new(ModifyType.HitPoints, 10), new(ModifyType.ActionPoints, 1)]),
        new(Perk.SP_DOG_HP, [new(ModifyType.HitPoints, 15)]),
        new(Perk.SP_Rest, [new(ModifyType.HealingRate, 2)]),
        new(Perk.SP_DOG_Rest, [new(ModifyType.HealingRate, 50, IsShare: true)]),
        new(Perk.SP_DOG_ArmorClass, [new(ModifyType.ArmorClass, 3)]),
        new(Perk.SP_ToxicRadResistance, [new(ModifyType.ToxicResistance, 10), new(ModifyType.RadiationResistance, 10)]),
        new(Perk.Technophobe,
        [
            new(ModifyType.Strength, 1), new(ModifyType.Endurance, 1), new(ModifyType.Science, -30), new(ModifyType.Crafting, -30),
        ]),
        new(Perk.Diplomat,
        [
            new(ModifyType.Charisma, 3), new(ModifyType.Speech, 20), new(ModifyType.Strength, -1), new(ModifyType.Sequence, -3),
            new(ModifyType.SmallGuns, -10), new(ModifyType.BigGuns, -10), new(ModifyType.AutomaticFirearms, -10),
            new(ModifyType.Unarmed, -10), new(ModifyType.MeleeWeapons, -10), new(ModifyType.Throwing, -10),
        ]),
        new(Perk.FrequentShooter,
        [
            new(ModifyType.Endurance, -1), new(ModifyType.Sequence, 5), new(ModifyType.SmallGuns, 15), new(ModifyType.BigGuns, 15),
            new(ModifyType.AutomaticFirearms, 15), new(ModifyType.Unarmed, -15), new(ModifyType.MeleeWeapons, -15),
        ]),
        new(Perk.Ascetic, [new(ModifyType.Outdoorsman, 10), new(ModifyType.Strength, -1), new(ModifyType.CarryWeight, -7000)]),
        new(Perk.MinionFortune,
        [
            new(ModifyType.Luck, 3), new(ModifyType.Charisma, 2), new(ModifyType.Speech, 15), new(ModifyType.Endurance, -1),
            new(ModifyType.SmallGuns, -10), new(ModifyType.BigGuns, -10), new(ModifyType.AutomaticFirearms, -10),
            new(ModifyType.MeleeWeapons, -10), new(ModifyType.Throwing, -10), new(ModifyType.FirstAid, -10), new(ModifyType.Unarmed, -10),
            new(ModifyType.Crafting, -10), new(ModifyType.Sneak, -10), new(ModifyType.Lockpick, -10), new(ModifyType.Steal, -10),
            new(ModifyType.Science, -10), new(ModifyType.Barter, -10), new(ModifyType.Outdoorsman, -10),
        ]),
        new(Perk.Dealer,
        [
            new(ModifyType.Charisma, 1), new(ModifyType.Perception, 1), new(ModifyType.Strength, -1), new(ModifyType.Sequence, -5),
            new(ModifyType.CarryWeight, -10000), new(ModifyType.Speech, 10), new(ModifyType.Barter, 10),
        ]),
        new(Perk.Jaeger, [new(ModifyType.Charisma, -2), new(ModifyType.CarryWeight, -15000)]),
        new(Perk.Goreyka, [new(ModifyType.Endurance, 2), new(ModifyType.CriticalChance, -5), new(ModifyType.Luck, -1)]),
        new(Perk.BlackBelt,
        [
            new(ModifyType.Endurance, 1), new(ModifyType.MeleeWeapons, 15), new(ModifyType.Unarmed, 15), new(ModifyType.ArmorClass, 5),
            new(ModifyType.SmallGuns, -20), new(ModifyType.BigGuns, -20), new(ModifyType.AutomaticFirearms, -20),
        ]),
        new(Perk.HobbyEngineer,
        [
            new(ModifyType.Perception, -1), new(ModifyType.Charisma, -1), new(ModifyType.Crafting, 20), new(ModifyType.Science, 20),
        ]),
        new(Perk.Shifty,
        [
            new(ModifyType.Agility, 1), new(ModifyType.Sneak, 10), new(ModifyType.ArmorClass, 3), new(ModifyType.Steal, 10),
            new(ModifyType.Lockpick, 10), new(ModifyType.CarryWeight, -20000), new(ModifyType.Sequence, -7),
        ]),
        new(Perk.Goon,
        [
            new(ModifyType.Strength, 2), new(ModifyType.CarryWeight, 20000), new(ModifyType.ArmorClass, -8), new(ModifyType.Intelligence, -1),
            new(ModifyType.RadiationResistance, -5), new(ModifyType.ToxicResistance, -5),
        ]),
        new(Perk.Pathfinder, [new(ModifyType.Perception, 2), new(ModifyType.Luck, -2), new(ModifyType.Sequence, -7)]),
        new(Perk.SP_Tattoo_Starts, [new(ModifyType.Charisma, -1), new(ModifyType.MeleeWeapons, 5), new(ModifyType.Gambling, 5)]),
        new(Perk.SP_Tattoo_Mother, [new(ModifyType.Unarmed, 5), new(ModifyType.Speech, 5)]),
        new(Perk.SP_Tattoo_ZELK, [new(ModifyType.AutomaticFirearms, 5), new(ModifyType.Sneak, 5)]),
        new(Perk.SP_Tattoo_KingOfСhukhans, [new(ModifyType.Charisma, -1)]),
        new(Perk.SP_Tattoo_Lyarva, [new(ModifyType.Charisma, -1)]),
        new(Perk.SP_Tattoo_Wings, [new(ModifyType.Agility, 1)]),
        new(Perk.SP_Atomic_Tripper, [new(ModifyType.Endurance, -2), new(ModifyType.Charisma, -1), new(ModifyType.Agility, -1)]),
        new(Perk.SP_Sophisticated_Curses, [new(ModifyType.Endurance, 1), new(ModifyType.Intelligence, 1)]),
    ];

    /// <summary>An amount, or a share in percent of what the quantity's own formula gives.</summary>
    public readonly record struct Change(ModifyType Kind, int Value, bool IsShare = false);
}
