/*
 * Plays the quest of the bowl through talks with the cook and with Lidia. The constructor accepts
 * it, which opens two entries; what is settled with Lidia replaces the second by bowl_tell, and
 * telling the cook closes them all. Dispose fails a test if the world has logged an error.
 */
using System.Numerics;
using Xunit;
using static Zelk.Quest;
using static Zelk.Tests.Talks;

namespace Zelk.Tests;

/// <summary>Who eats from the twelfth bowl, and whether she comes along.</summary>
public sealed class BowlTests : IDisposable
{
    readonly StockWorld world = new();
    readonly CharacterComponent cook;
    readonly CharacterComponent lidia;

    public BowlTests()
    {
        Begin(world.Player);
        cook = world.Enter("Cook", "Cook", new Vector3(7, 0, 5));
        lidia = world.Enter("Stray_Woman", "Lidia", new Vector3(9, 0, 5));
        lidia.SceneObject.Name = "Lidia";
        Talk(world, lidia, "lidia.leave");
        Talk(world, cook, "cook.ask_bowls", "cook.accept_bowls", "cook.leave");
        Assert.Equal(["bowl", "bowl_look"], Open);
    }

    static Quest Quests => Game.World.quest;

    public void Dispose()
    {
        Assert.Empty(world.Errors);
        world.Dispose();
    }

    [Fact]
    public void Whoever_is_asked_to_the_fire_also_comes_along_waits_and_returns()
    {
        Talk(world, lidia, "lidia.ask_bowl", "lidia.ask_from", "lidia.share", "lidia.join", "lidia.joined_go");
        Assert.True(lidia.IsTeamMate);
        // Staying behind ends her being a team mate but not her goodwill: she can be asked back in
        // the next talk.
        Talk(world, lidia, "lidia.stay", "lidia.leave");
        Assert.False(lidia.IsTeamMate);
        Talk(world, lidia, "lidia.back", "lidia.joined_go");
        Assert.True(lidia.IsTeamMate);
        // The talks about waiting and returning must leave the quest where sharing the bowl had
        // brought it.
        Assert.Equal(["bowl", "bowl_tell"], Open);
        Talk(world, cook, "cook.say_shared", "cook.leave");
        Assert.Empty(Open);
        Assert.Equal(Status.Done, Quests.GetStatus("bowl_shared"));
    }

    [Fact]
    public void Whoever_left_over_an_injustice_forgives_it_once()
    {
        Talk(world, lidia, "lidia.ask_bowl", "lidia.share", "lidia.join", "lidia.joined_go");
        // Clearing the caps and adding the note puts her in the state of having left. The first
        // apology leads on to joining; the second gets an answer that only allows leaving, so she
        // stays away.
        for (var time = 0; time < 2; time++)
        {
            lidia.Character.Caps.Set(Character.CharacterCaps.None);
            Game.World.notebook.AddNote("lidia_left");
            Talk(world, lidia, time == 0 ? ["lidia.sorry", "lidia.joined_go"] : ["lidia.sorry", "lidia.leave"]);
            Assert.Equal(time == 0, lidia.IsTeamMate);
        }
    }

    [Fact]
    public void Whoever_is_sent_away_leaves_a_clean_bowl()
    {
        Talk(world, lidia, "lidia.ask_bowl", "lidia.tell", "lidia.tell_go");
        Assert.Equal(["bowl", "bowl_tell"], Open);
        Talk(world, cook, "cook.say_gone", "cook.leave");
        Assert.Empty(Open);
        // The cook hears another ending than after sharing, and it is kept under a name of its
        // own.
        Assert.Equal(Status.Done, Quests.GetStatus("bowl_told"));
    }
}
