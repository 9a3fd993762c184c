using Xunit;

namespace Zelk.Content.Tests;

/// <summary>Murder has witnesses and friends, who tell it from what wolves do, and who forgive once.</summary>
public sealed class MurderTests : WholeGame
{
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
        foreach (var victim in victims)
        {
            Kill(victim, Player);
            Assert.True(app.RunUntil(() => SkipLesson() && !Person(name).IsTeamMate, 3), $"doesn't mind the death of {victim}");
            Assert.Equal((true, false), (World.notebook.HasNote(key + "_left"), World.notebook.HasNote("with_" + key)));
            World.notebook.RemoveNote(key + "_left");
            World.notebook.AddNote(key + "_forgiven");
            Join(name);
            Wait(3);
            Assert.True(Person(name).IsTeamMate, "forgives only in words");
        }
    }

    [Fact]
    public void Wardens_turn_on_whoever_murders_in_the_camp_but_not_for_what_others_did()
    {
        Go("Camp");
        Join("Lidia");
        Kill("Trainer", null);
        Wait(3);
        Assert.Equal((true, 100), (Person("Lidia").IsTeamMate, World.relationship.Get("player", "wardens")));
        Kill("Cook", Player);
        Assert.True(app.RunUntil(() => SkipLesson() && World.relationship.Get("player", "wardens") == 0, 3), "they look on");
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
        Player.Teleport(new(21, 0, 39), true, false);
        Wait(5);
        Assert.Equal(regretted, app.Scene.Find("Lidia") != null);
    }

    void Join(string name)
    {
        var key = name.ToLowerInvariant();
        foreach (var note in (string[])["bowl_shared", key + "_joined", "with_" + key])
            World.notebook.AddNote(note);
        Person(name).Character.Caps.Set(Character.CharacterCaps.TeamMate);
    }

    void Kill(string name, CharacterComponent? by)
    {
        Person(name).Damage(new Hit(999, Player.Position, by, CharacterComponent.Aim.Torso));
        Assert.True(Person(name).IsDead);
    }

    /// <summary>Reads no lesson.</summary>
    void Wait(int seconds)
    {
        for (var i = 0; i < seconds * 6; i++)
        {
            app.RunFrames(10);
            SkipLesson();
        }
    }
}
