/*
 * Fights thirty small battles with fixed seeds and stops at the first that records a fault, naming
 * its seed for a repeat.
 */
using Xunit;

namespace Zelk.Battles;

public sealed class BattleRunTests
{
    [Fact]
    public void Thirty_small_battles_end_without_an_error()
    {
        for (var seed = 1; seed <= 30; seed++)
        {
            using var fight = new Fight(seed, mostOfSide: 3);
            fight.Run();
            Assert.True(fight.Faults.Count == 0, $"Seed {seed}: {fight}\n{string.Join("\n", fight.Faults)}");
        }
    }
}
