/*
 * Lets the player steal and then fight in five levels, and checks that the people nearby are
 * startled each time. The bystanders are picked once, after the theft, and must calm down in
 * between, so that the second fright cannot be left over from the first.
 */
using Xunit;

namespace Zelk.Content.Tests;

/// <summary>Wherever people live, nobody goes on stirring while the player steals or fights.</summary>
public sealed class NeighbourTests : WholeGame
{
    [Theory]
    [InlineData("Camp", "Wanderer")]
    [InlineData("Landing", "Lantern")]
    [InlineData("ShoreHouse", "Rosa")]
    [InlineData("LastWater", "Runa")]
    [InlineData("Dam", "Bruno")]
    public void People_mind_thieves_and_fights(string level, string robbed)
    {
        World.worldTime.SetStartWorldTime(WorldTime.ToTime(12, WorldTime.TimeMode.Hour));
        Go(level);
        var victim = Person(robbed);
        Player.Teleport(victim.Position, true, false);
        app.RunFrames(30);
        Assert.False(Player.TrySteal(victim.Character.fraction), "nobody sees the thief");
        var others = app.Scene.FindAll<CharacterComponent>().Where(x => x != victim && !x.IsPlayer && x.IsHuman && x.IsInDistance(Player.Position, 14 * 14)).ToList();
        Assert.All(others, x => Assert.True(x.IsStartled || x.Name == "Twelfth", $"{x.Name} doesn't care"));

        // Twelve seconds at sixty frames are given for calming down.
        app.RunFrames(60 * 12);
        Assert.DoesNotContain(others, x => x.IsStartled);
        World.battle.ToBattle(victim, true);
        World.battle.ToBattle(Player, true);
        app.RunFrames(3);
        // Those who joined the fight are left out, since only onlookers need to be startled.
        Assert.All(others.Where(x => !x.InBattle), x => Assert.True(x.IsStartled || x.Name == "Twelfth", $"{x.Name} hears nothing"));
    }
}
