/*
 * Plays two minutes of game time with seed 1 and passes if no fault was collected.
 */
using Xunit;

namespace Zelk.RandomPlay;

public sealed class MonkeyTests
{
    [Fact]
    public void Two_minutes_of_random_play_find_nothing()
    {
        using var monkey = new Monkey(1);
        monkey.Play(2);
        Assert.Empty(monkey.Faults);
    }
}
