/*
 * Changes a running game in many ways, starts a new one from its menu and compares the two. The
 * name, biography, portrait and difficulty must survive, while quests, points and the clock begin
 * afresh.
 */
using Xunit;

namespace Zelk.Content.Tests;

/// <summary>A new game out of the menu of a running one.</summary>
public sealed class NewGameAgainTests : WholeGame
{
    [Fact]
    public void The_same_person_begins_and_nothing_of_the_old_game_comes_along()
    {
        FirstLevel.Enter(true);
        Arrive("Beginning");
        (World.PlayerName, World.PlayerBiography, World.PlayerAva) = ("Vera", "Tired of it all.", 5);
        World.SetGameDifficult(Game.GameDifficult.Expert);
        World.quest.StartQuest("count");
        World.worldTime.SetStartWorldTime(WorldTime.HourInMs * 500);
        World.PlayerCharacter!.Character.GetProtoStats()!.FreeStatPointsObservable.Set(40);
        // Kept to prove that the new game has a World object of its own.
        var old = World;

        Hud.NewGame();
        Hud.m_MsgBox.OnYes();
        Arrive("TrainingCamp");
        Assert.NotSame(old, World);
        Assert.Equal(("Vera", "Tired of it all.", 5, Game.GameDifficult.Expert), (World.PlayerName, World.PlayerBiography, World.PlayerAva, World.GetGameDifficult));
        Assert.Equal((Quest.Status.Absent, 5), (World.quest.GetStatus("count"), World.PlayerCharacter!.Character.GetProtoStats()!.FreeStatPointsObservable.Value));
        // The clock stood at 500 hours, so a time within an hour of the beginning shows that it
        // was set back.
        Assert.InRange(World.worldTime.Time, FirstLevel.Begin, FirstLevel.Begin + WorldTime.HourInMs);
    }
}
