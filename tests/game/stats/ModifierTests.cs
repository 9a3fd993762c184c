/*
 * Checks the container that adds up modifiers by type, then its use on characters. The first two
 * tests work on a bare Modifiers; the others build a TestWorld and call UpdateModifiers
 * repeatedly, which must neither shift the result nor allocate memory.
 */
using Xunit;
using Zelk.Engine.Tests;
using static Zelk.CharacterStats;
using static Zelk.Modifier;

namespace Zelk.Tests;

public sealed class ModifierTests
{
    /// <summary>
    /// Only a strictly smaller entry is replaced: with 3 and 1 present, 2 takes the place of the 1
    /// and the sum is 5. An equal amount is added beside the old one, so 5 and 5 make 10, and among
    /// negative ones -3 replaces -5.
    /// </summary>
    [Theory]
    [InlineData(new[] { 3, 1 }, 2, 5, 2)]
    [InlineData(new[] { 1, 3 }, 2, 5, 2)]
    [InlineData(new[] { 5 }, 5, 10, 2)]
    [InlineData(new[] { -5 }, -3, -3, 1)]
    [InlineData(new int[0], 4, 4, 1)]
    public void A_stronger_amount_takes_the_place_of_the_first_weaker(int[] present, int amount, int sum, int count)
    {
        var modifiers = new Modifiers();
        foreach (var value in present)
            modifiers.Add(ModifyType.Luck, value);
        modifiers.ReplaceFirstLesserOrAdd(ModifyType.Luck, amount);
        Assert.Equal(sum, modifiers[ModifyType.Luck]);
        // Counts the entries indirectly. Each pass lifts one entry to 100, so an entry left over
        // after count passes would show in the sum.
        for (var i = 0; i < count; i++)
            modifiers.ReplaceFirstLesserOrAdd(ModifyType.Luck, 100);
        Assert.Equal(100 * count, modifiers[ModifyType.Luck]);
    }

    [Fact]
    public void Numbers_that_name_no_quantity_read_nothing()
    {
        var modifiers = new Modifiers();
        modifiers.Add(new Modifier());
        // A new Modifier counts 1 under None, which is index 0. Indexes outside the quantities
        // read 0 instead of throwing.
        Assert.Equal((1, 0, 0), (modifiers[0], modifiers[ModifyType.MAX], modifiers[-1]));
        modifiers[ModifyType.None] = 7;
        Assert.Equal(7, modifiers[0]);
        modifiers.Clear();
        Assert.Equal(0, modifiers[0]);
        Assert.Equal(-60000, new EffectModifier().Duration);
    }

    [Theory]
    [InlineData(Perk.NPC_Disease1_9)]
    [InlineData(Perk.NPC_Disease1_10)]
    public void An_illness_takes_the_same_share_however_often_it_is_counted(Perk illness)
    {
        using var world = new TestWorld();
        var patient = world.Player.Character;
        patient.GetProtoStats()!.PerksObservable.Add(illness);
        patient.UpdateModifiers();
        // Already includes the illness. If the second update took its share from this reduced
        // maximum, the hit points would sink with every update.
        var most = patient.Stats.HitPoints;
        patient.UpdateModifiers();
        Assert.Equal(most, patient.Stats.HitPoints);
    }

    [Theory]
    [InlineData("refill")]
    [InlineData("clock")]
    [InlineData("frame")]
    public void A_step_of_a_hundred_characters_allocates_nothing(string step)
    {
        using var world = new TestWorld();
        var crowd = Crowd.Build(world);
        // Warms up first, so that whatever is created once on first use does not count as garbage
        // of a step.
        for (var i = 0; i < 5; i++)
            Step();
        Assert.Equal(0, Garbage.Of(Step));
        // Makes sure the steps did real work: a base strength of 5 and the crowd's modifiers of 1,
        // 1 and 2 give 9.
        Assert.Equal(5 + 1 + 1 + 2, crowd[0].Stats.Strength);

        // The name chooses how the modifiers are reached: through a whole frame, through the
        // timers of the clock, or directly for each character.
        void Step()
        {
            if (step == "frame")
                world.Test.App.RunFrames(1);
            else if (step == "clock")
                Game.World.worldTime.UpdateTimers();
            else
                foreach (var character in crowd)
                    character.UpdateModifiers();
        }
    }
}
