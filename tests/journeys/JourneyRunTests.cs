/*
 * Plays each of three trades once on Normal with seed 1, then checks experience and deaths at the
 * last stage, and hunger and tokens at all stages.
 */
using Xunit;

namespace Zelk.Journeys;

public sealed class JourneyRunTests
{
    [Theory]
    [InlineData("talker")]
    [InlineData("fighter")]
    [InlineData("thief")]
    public void Each_trade_leads_from_the_first_lesson_to_an_end(string name)
    {
        var stages = Way.All.Single(x => x.Name == name).Travel(Game.GameDifficult.Normal, 1);
        var end = stages[^1];
        // Both bounds count as inside: 1500 and 4500 pass.
        Assert.InRange(end.Experience, 1500, 4500);
        Assert.InRange(end.Deaths, 0, 4);
        Assert.All(stages, x => Assert.True(x.Hunger < HungerAddiction.CriticalThreshold, $"starves at {x.Place}"));
        Assert.All(stages, x => Assert.InRange(x.Tokens, 0, 900));
    }
}
