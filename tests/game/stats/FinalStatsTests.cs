/*
 * Checks the values a character finally has, made of base statistics, perks and collected
 * modifiers and then held within limits. The test class is itself the provider that
 * CharacterFinalStats asks for its base, so a case can swap basis under a living final. Collect
 * hands over modifiers, and the next read of a value brings the result up to date.
 */
using System.Runtime.CompilerServices;
using Xunit;
using static Zelk.CharacterStats;
using static Zelk.Modifier;

namespace Zelk.Tests;

public sealed class FinalStatsTests : ICharacterProtoStatsProvider
{
    readonly CharacterFinalStats final;
    CharacterProtoStats basis = new();

    public FinalStatsTests() => final = new CharacterFinalStats(this);

    public CharacterProtoStats GetProtoStats() => basis;

    /// <summary>
    /// Each row sets one base point, applies one modifier and reads one value. Strength stays
    /// within 1 and 11, skills within 1 and 199, and carry weight does not fall below 5000: 48000 -
    /// 50000 gives 5000. Modified points also feed what follows from them, so level 2 with a
    /// modifier of 1 gives the 37 hit points of level 3.
    /// </summary>
    [Theory]
    [InlineData(Stat.Strength, 10, ModifyType.Strength, 3, Stat.Strength, 11)]
    [InlineData(Stat.Strength, 2, ModifyType.Strength, -4, Stat.Strength, 1)]
    [InlineData(Stat.Level, 1, ModifyType.None, 0, Stat.HitPoints, 31)]
    [InlineData(Stat.Level, 3, ModifyType.None, 0, Stat.HitPoints, 37)]
    [InlineData(Stat.Level, 2, ModifyType.Level, 1, Stat.HitPoints, 37)]
    [InlineData(Stat.Strength, 5, ModifyType.CarryWeight, -50000, Stat.CarryWeight, 5000)]
    [InlineData(Stat.Luck, 5, ModifyType.CriticalChance, -10, Stat.CriticalChance, 1)]
    [InlineData(Stat.Endurance, 10, ModifyType.ToxicResistance, 80, Stat.ToxicResistance, 100)]
    [InlineData(Stat.Endurance, 5, ModifyType.HealingRate, -50, Stat.HealingRate, 0)]
    [InlineData(Stat.Agility, 7, ModifyType.ActionPoints, 0, Stat.ActionPoints, 8)]
    [InlineData(Stat.SmallGuns, 300, ModifyType.SmallGuns, 0, Stat.SmallGuns, 199)]
    [InlineData(Stat.SmallGuns, 0, ModifyType.SmallGuns, -90, Stat.SmallGuns, 1)]
    [InlineData(Stat.Agility, 5, ModifyType.Agility, 1, Stat.SmallGuns, 34)]
    [InlineData(Stat.Strength, 5, ModifyType.DamageThreshold, 4, Stat.DamageThreshold, 4)]
    public void Final_values_keep_their_limits(Stat point, int value, ModifyType type, int amount, Stat stat, int expected)
    {
        basis.GetBaseObservable(point).Set(value);
        Collect(type, amount);
        Assert.Equal(expected, final.GetValue(stat).Value);
    }

    /// <summary>
    /// The order of the reads is the point here. The plain properties still show 0 after modifiers
    /// are applied; asking GetFinalValue for any type, even None, refreshes them, and only then
    /// does the 20 appear.
    /// </summary>
    [Fact]
    public void Protection_without_a_statistic_shows_after_the_first_look_at_any()
    {
        Collect(ModifyType.FireResistance, 20);
        Assert.Equal((0, 0), (final.FireResistance, final.DamageThresholdShield));
        Assert.Equal(0, final.GetFinalValue(ModifyType.None));
        Assert.Equal((20, 20), (final.FireResistance, final.GetFinalValue(ModifyType.FireResistance)));
    }

    [Fact]
    public void Values_follow_other_base_statistics_and_forget_the_old()
    {
        var told = new List<int>();
        final.GetValue(Stat.Sequence).Subscribe(told.Add);
        var old = basis;
        basis = new CharacterProtoStats();
        basis.PerksObservable.Add(Perk.SP_Sequence);
        // Reading is what makes final notice the new base. Sequence is 10 plus 20 from the perk,
        // and 57600 is 1.2 times the carry weight of 48000.
        Assert.Equal((30, 57600), (final.Sequence, final.MaxCarryWeight));
        // The replaced base must no longer reach the subscriber, so told still holds the single
        // 30.
        old.SetPrimaryValue(Primary.Agility, 9);
        Assert.Equal([30], told);
        basis.SetPrimaryValue(Primary.Agility, 6);
        Assert.Equal([30, 31], told);
    }

    [Fact]
    public void A_prototype_does_not_keep_those_alive_who_shared_it()
    {
        var gone = Follow(basis);
        // The second collection takes what the finalizers released. The shared basis is still held
        // by this test, so a strong reference from it to the character would keep the character
        // alive.
        GC.Collect();
        GC.WaitForPendingFinalizers();
        GC.Collect();
        Assert.False(gone.IsAlive);
    }

    /// <summary>
    /// Without NoInlining the character could end up as a local of the calling test and stay
    /// reachable during the collection.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    static WeakReference Follow(CharacterProtoStats shared)
    {
        var character = new Character { CharProto = new CharacterProto { Stats = shared } };
        // Reading a value ties the character to the shared statistics; without it there would be
        // no link to test.
        _ = character.Stats.HitPoints;
        return new WeakReference(character);
    }

    /// <summary>
    /// Replaces what was applied before with a set of one entry, which may have the amount 0 or the
    /// type None.
    /// </summary>
    void Collect(ModifyType type, int amount)
    {
        var collected = new Modifiers();
        collected.Add(type, amount);
        final.ApplyModifiers(collected);
    }
}
