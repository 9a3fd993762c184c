/*
 * Pins the tables that link stats, primaries, skills, perks and modify types, along with the
 * numbers behind their members. The binding tables are checked against each other, the members
 * against fixed integers, and the ToModifyType overloads with values inside and outside their
 * enums. Inserting or reordering a member shifts the numbers after it and shows up here.
 */
using Xunit;
using static Zelk.CharacterStats;
using static Zelk.Modifier;

namespace Zelk.Tests;

public sealed class VocabularyTests
{
    [Fact]
    public void Every_list_answers_the_others()
    {
        Assert.Equal(
            (7, 7, 17, 18, 41, 45),
            (StatToPrimaryBinding.Count, PrimaryToStatBinding.Count, StatToSkillValueBinding.Count, SkillToStatValueBinding.Count, StatToModifyTypeBinding.Count, ModifyTypeToStatBinding.Count));
        // Members without a stat still have an entry, NotUsed, so looking them up does not throw.
        Assert.Equal((Stat.NotUsed, Stat.NotUsed, Stat.NotUsed), (SkillToStatValueBinding[Skill.NoUse], ModifyTypeToStatBinding[ModifyType.None], ModifyTypeToStatBinding[ModifyType.Unused2]));
        // Checked in one direction only: the reverse table has 45 entries against 41, and extra
        // ones such as None lead to no stat.
        foreach (var (stat, type) in StatToModifyTypeBinding)
            Assert.Equal(stat, ModifyTypeToStatBinding[type]);
        Assert.Equal((ModifyType)39, StatToModifyTypeBinding[Stat.Level]);
    }

    /// <summary>Screens and saves hold these numbers.</summary>
    [Theory]
    [InlineData(Stat.SmallGuns, 7)]
    [InlineData(Stat.ActionPoints, 24)]
    [InlineData(Stat.HealingRate, 33)]
    [InlineData(Stat.Level, 41)]
    [InlineData(Skill.Speech, 14)]
    [InlineData(ModifyType.Speech, 22)]
    [InlineData(ModifyType.HitPoints, 32)]
    [InlineData(ModifyType.FireResistance, 46)]
    [InlineData(Perk.SP_MasterMelee, 17)]
    [InlineData(Perk.SP_DOG_Meal, 71)]
    [InlineData(Perk.SP_DOG_Bulletproof, 98)]
    [InlineData(Perk.NPC_Disease1_1, 120)]
    [InlineData(Perk.CloseCombat, 146)]
    public void Numbers_stay(Enum member, int number) => Assert.Equal(number, Convert.ToInt32(member));

    /// <summary>
    /// Values outside the range, below or above, must give None and not an exception or a
    /// neighbour's type.
    /// </summary>
    [Theory]
    [InlineData(Skill.Outdoorsman, ModifyType.Outdoorsman)]
    [InlineData(Skill.NoUse, ModifyType.None)]
    [InlineData(Skill.Max, ModifyType.None)]
    [InlineData((Skill)(-1), ModifyType.None)]
    [InlineData((Skill)100, ModifyType.None)]
    public void A_skill_names_what_modifies_it(Skill skill, ModifyType type) => Assert.Equal(type, ToModifyType(skill));

    [Theory]
    [InlineData(Primary.Luck, ModifyType.Luck)]
    [InlineData((Primary)7, ModifyType.None)]
    public void A_primary_names_what_modifies_it(Primary primary, ModifyType type) => Assert.Equal(type, ToModifyType(primary));

    [Fact]
    public void One_perk_is_spelt_with_a_cyrillic_letter()
    {
        // The C in the middle is U+0421, which looks like the Latin letter but differs from it.
        // Typing the name on a Latin keyboard finds no member, as the next check shows.
        Assert.Equal("SP_Tattoo_KingOf\u0421hukhans", ((Perk)139).ToString());
        Assert.False(Enum.TryParse<Perk>("SP_Tattoo_KingOfChukhans", out _));
    }
}
