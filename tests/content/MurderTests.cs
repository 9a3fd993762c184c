/*
 * Kills people by the player's hand, a companion's or nobody's, and checks who leaves, who
 * forgives and who turns hostile. Companions join through notes and a capability instead of a
 * talk, and deaths come from one huge hit that names its culprit. What a companion remembers is
 * kept in notes made of the lower-case name and an ending, such as "lidia_left", and peace or war
 * between groups is a number, 100 or 0 here. Time passes in small steps that skip lessons on the
 * way.
 */
using System.Numerics;
using Xunit;

namespace Zelk.Content.Tests;

/// <summary>Murder has witnesses and friends, who tell it from what wolves do, and who forgive once.</summary>
public sealed class MurderTests : WholeGame
{
    /// <summary>
    /// xUnit builds a new instance for each row, so each row begins with a new game at noon and
    /// inherits no notes or enmities from the one before.
    /// </summary>
    public MurderTests()
    {
        World.NewGame(true);
        World.worldTime.SetStartWorldTime(WorldTime.ToTime(12, WorldTime.TimeMode.Hour));
    }

    [Theory]
    [InlineData("Lidia", "Camp", "Camp", "Cook", "Youth")]
    [InlineData("Lidia", "Camp", "Street", "Keeper")]
    [InlineData("Havel", "LastWater", "Dam", "Bruno", "Kamil")]
    public void Friends_leave_a_murderer_also_after_they_forgave(string name, string home, string level, params string[] victims)
    {
        Go(home);
        var key = name.ToLowerInvariant();
        Join(name);
        Go(level);
        // The companion is won back after each death, so every further victim tests somebody who
        // has already forgiven.
        foreach (var victim in victims)
        {
            Kill(victim, Player);
            // SkipLesson stands first so that it runs at each check. Otherwise an open lesson
            // could hold up the game until the time is over.
            Assert.True(app.RunUntil(() => SkipLesson() && !Person(name).IsTeamMate, 3), $"doesn't mind the death of {victim}");
            Assert.Equal((true, false), (World.notebook.HasNote(key + "_left"), World.notebook.HasNote("with_" + key)));
            // Swapping the notes stands in for the talk in which the player is forgiven. The three
            // seconds after Join show that the old death does not drive the companion off again.
            World.notebook.RemoveNote(key + "_left");
            World.notebook.AddNote(key + "_forgiven");
            Join(name);
            Wait(3);
            Assert.True(Person(name).IsTeamMate, "forgives only in words");
        }
    }

    /// <summary>Those who forgave once come along to people who are enemies, and strike back with the others.</summary>
    [Theory]
    [InlineData("Havel", "Dam", "Bruno", true, "Bruno", "Kamil")]
    [InlineData("Havel", "Camp", "Wolf_1", true, "Guard", "Scout")]
    [InlineData("Lidia", "Camp", "Wolf_1", true, "Youth", "Cook")]
    [InlineData("Havel", "Camp", "Wolf_1", false, "Guard")]
    [InlineData("Havel", "Camp", "", true, "Guard")]
    [InlineData("Lidia", "Camp", "", true, "Youth")]
    public void Only_a_fight_that_others_began_excuses_a_death_among_enemies(string name, string level, string beginner, bool atWar, string victim, string next = "")
    {
        // An empty beginner means that the player strikes first, and an empty next that the
        // companion is expected to go after the first death. With Wolf_1, war and Guard then
        // Scout, Havel stays after Guard and leaves after Scout.
        var people = name == "Lidia" ? "settlers" : "wardens";
        Go(name == "Lidia" ? "Camp" : "LastWater");
        // The one pardon is used up beforehand, so only the excuse under test can keep the
        // companion.
        World.notebook.AddNote(name.ToLowerInvariant() + "_forgiven");
        Join(name);
        if (atWar)
            World.relationship.Set("player", people, 0);
        Go(level);
        if (beginner.Length > 0)
        {
            Player.Teleport(Person(beginner).Position + new Vector3(3, 0, 0), true, false);
            Assert.True(app.RunUntil(() => SkipLesson() && World.battle.InBattle, 10), $"{beginner} looks on");
        }
        else
        {
            Player.Teleport(Person(victim).Position + new Vector3(3, 0, 0), true, false);
            World.Player!.Attack(Person(victim), CharacterComponent.Aim.Torso);
        }
        // Not long enough for anybody to shoot the player.
        app.RunFrames(5);
        // Now the people are enemies in all rows. Rows with atWar false differ only in that the
        // enmity came after the fight had begun, and there the death is not excused.
        World.relationship.Set("player", people, 0);
        Kill(victim, Person(name));
        app.RunFrames(10);
        Assert.Equal(next.Length > 0, Person(name).IsTeamMate);
        if (next.Length == 0)
            return;
        // Four relations go back to 100, two groups of foes with two on the player's side. This
        // comes before the battle is cleared, since people who are still enemies could begin it
        // anew.
        foreach (var foes in (string[])["demo_wolf", people])
            foreach (var own in (string[])["player", "guests"])
                World.relationship.Set(own, foes, 100);
        World.battle.UnRegisterAll();
        Wait(2);
        Assert.False(World.battle.InBattle, "somebody fights on");
        // This time the player kills in peace, so the companion has to leave.
        Kill(next, Player);
        app.RunFrames(10);
        Assert.False(Person(name).IsTeamMate, "the next death has no excuse");
    }

    /// <summary>Asked first, or after they waited: an enemy of their people has to be sorry, once for all.</summary>
    [Theory]
    [InlineData("Havel", "LastWater", "wardens", "water.havel", "ask_who", "join")]
    [InlineData("Havel", "LastWater", "wardens", "water.havel", "back")]
    [InlineData("Lidia", "Camp", "settlers", "talks.lidia", "join")]
    [InlineData("Lidia", "Camp", "settlers", "talks.lidia", "back")]
    public void Friends_come_along_with_an_enemy_of_their_people_only_after_a_sorry(string name, string home, string people, string texts, params string[] asked)
    {
        Go(home);
        World.notebook.AddNote("bowl_shared");
        // Whoever is asked to come back must have been along before, which this note records.
        if (asked[0] == "back")
            World.notebook.AddNote(name.ToLowerInvariant() + "_joined");
        World.relationship.Set("player", people, 0);
        // The first talk asks without a sorry and has to fail. The row "ask_who", "join" becomes
        // "ask_who", "join", "leave" here, and "ask_who", "join", "sorry", "joined_go" in the
        // second talk.
        Talk(name, texts, [.. asked, "leave"]);
        Wait(1);
        Assert.False(Person(name).IsTeamMate, "comes along");
        Talk(name, texts, [.. asked, "sorry", "joined_go"]);
        Wait(2);
        Assert.True(Person(name).IsTeamMate, "forgives only in words");
        // Sent away and called back without another sorry, the friend must still come: the first
        // one counts for good.
        Talk(name, texts, "stay", "leave");
        Talk(name, texts, "back", "joined_go");
        Wait(2);
        Assert.True(Person(name).IsTeamMate, "has forgotten it");
    }

    [Theory]
    [InlineData("Trainer", "Cook")]
    [InlineData("Wanderer", "Mask")]
    [InlineData("Mask", "Wanderer")]
    public void Wardens_turn_on_whoever_murders_in_the_camp_but_not_for_what_others_did(string killed, string murdered)
    {
        Go("Camp");
        Join("Lidia");
        // A death without a culprit comes first, as the control: Lidia stays and the wardens keep
        // their 100.
        Kill(killed, null);
        Wait(3);
        Assert.Equal((true, 100), (Person("Lidia").IsTeamMate, World.relationship.Get("player", "wardens")));
        Kill(murdered, Player);
        Assert.True(app.RunUntil(() => SkipLesson() && World.relationship.Get("player", "wardens") == 0, 3), "they look on");
        // Single also fails on a second copy, so the guard's words may be logged only once.
        Assert.Single(Hud.Log.Lines, Localization.Translate("#camp.guard.murder"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_was_to_be_told_on_goes_unless_she_was_asked_to_the_fire_after_all(bool regretted)
    {
        Go("Camp");
        Player.Teleport(Person("Lidia").Position, true, false);
        World.quest.StartQuest("bowl");
        Talk("Lidia", "talks.lidia", "ask_bowl", "tell", "tell_go");
        Wait(3);
        if (regretted)
            Talk("Lidia", "talks.lidia", "ask_bowl", "share", "leave");
        // The player walks off so that she can leave unseen. Find gives null once she is gone,
        // which is expected only where nothing was regretted.
        Player.Teleport(new(21, 0, 39), true, false);
        Wait(5);
        Assert.Equal(regretted, app.Scene.Find("Lidia") != null);
    }

    /// <summary>
    /// Makes somebody a companion without a talk. The notes are what the story remembers, the
    /// capability is what makes a team mate, and both are needed after a companion has left.
    /// </summary>
    void Join(string name)
    {
        var key = name.ToLowerInvariant();
        foreach (var note in (string[])["bowl_shared", key + "_joined", "with_" + key])
            World.notebook.AddNote(note);
        Person(name).Character.Caps.Set(Character.CharacterCaps.TeamMate);
    }

    /// <summary>
    /// The hit is meant to be far above anybody's health, and by may be null for a death that
    /// nobody caused. Checking IsDead here keeps a survivor from passing for a forgiven murder.
    /// </summary>
    void Kill(string name, CharacterComponent? by)
    {
        Person(name).Damage(new Hit(999, Player.Position, by, CharacterComponent.Aim.Torso));
        Assert.True(Person(name).IsDead);
    }

    /// <summary>Reads no lesson.</summary>
    void Wait(int seconds)
    {
        // Six rounds of ten frames make a second of sixty frames, so Wait(3) runs 180 frames and
        // looks for a lesson 18 times.
        for (var i = 0; i < seconds * 6; i++)
        {
            app.RunFrames(10);
            SkipLesson();
        }
    }
}
