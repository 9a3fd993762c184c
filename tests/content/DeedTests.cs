/*
 * Plays short scenes in the whole game and checks that people's words, the answers on offer, the
 * log, the pointer and the closing film follow from what the player did before. A scene loads a
 * level, sets up quests, notes, deaths or relationships directly, then talks, attacks or uses an
 * object and reads the result from the dialog, the notebook or the scene. The order matters,
 * because each greeting or level change is meant to meet the state that was set up just before it.
 * Crank, PointsAtFoe, Text and AssertSaid hold the steps that several scenes share.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;
using Zelk.Tests;

namespace Zelk.Content.Tests;

/// <summary>Whatever the player has done, somebody has a word about it.</summary>
public sealed class DeedTests : WholeGame
{
    /// <summary>
    /// xUnit builds a new instance for each test case, so each one begins with a new game at noon.
    /// </summary>
    public DeedTests()
    {
        World.NewGame(true);
        World.worldTime.SetStartWorldTime(WorldTime.ToTime(12, WorldTime.TimeMode.Hour));
    }

    [Theory]
    [InlineData(true, "camp.guard.recruit")]
    [InlineData(false, "camp.guard.enemy")]
    public void Wardens_count_their_people(bool killed, string then)
    {
        Go("TrainingCamp");
        World.relationship.Set(Player, Person("Drill"), 0);
        // Both rows set the relationship with Drill to 0, so the recruit's death is all that
        // separates the two things the guard may say.
        if (killed)
        {
            Person("Recruit").Kill(CharacterComponent.regularKillMode);
            AssertSaid("count.drill.recruit");
            Assert.True(app.RunUntil(() => SkipLesson() && Hud.Log.Lines.Contains(Text("count.drill.counted")), 15), "nobody says what follows");
        }
        Go("Camp");
        Player.Teleport(Person("Guard").Position + new Vector3(-4, 0, 0), true, false);
        AssertSaid(then);
    }

    [Fact]
    public void A_slip_that_was_stolen_is_not_sold()
    {
        // The guard's bag is emptied before the talk, so he has no slip to hand over. Asking the
        // way must then leave the player with no Memo_Code and all 40 tokens.
        Go("Camp");
        World.quest.StartQuest("count_way");
        Give("Item/Tokens", 40);
        Person("Guard").Character.Inventory.Clear();
        Talk("Guard", "talks.guard", "ask_way", "leave");
        Assert.Equal((0, 40), (Count("Memo_Code"), Count("Tokens")));
    }

    [Fact]
    public void A_dry_engine_says_what_it_wants_before_it_takes_an_hour()
    {
        Go("Dam");
        var before = World.worldTime.Time;
        Crank();
        AssertSaid("dam.generator.dry");
        Assert.InRange(World.worldTime.Time - before, 0, WorldTime.HourInMs / 2);
        Assert.False(World.notebook.HasNote("dam_light"));
        // Nothing is given to the player between the two attempts, so the first one must count as
        // the warning and the second must work. Both time checks measure from the same start:
        // under half an hour after the first, between one and two hours after the second.
        Crank();
        Assert.True(app.RunUntil(() => SkipLesson() && World.notebook.HasNote("dam_light"), 20), "the crank does nothing");
        Assert.InRange(World.worldTime.Time - before, WorldTime.HourInMs, 2 * WorldTime.HourInMs);
    }

    /// <summary>With as much else to talk about as there can be.</summary>
    [Theory]
    [InlineData("Camp", "Wanderer", "tikhon", "boat", "tap_tape")]
    [InlineData("Camp", "Cook", "ostap", "tap_tape")]
    [InlineData("Camp", "Cook", "ostap", "tap")]
    [InlineData("Street", "Keeper", "vasil", "horn")]
    [InlineData("Dam", "Bruno", "bruno")]
    public void People_of_the_basin_hear_once_that_the_lake_may_come_back(string level, string who, string name, params string[] quests)
    {
        Go(level);
        // The quests of the row come on top of count_choice, so Bruno, whose row names none, still
        // has that one running.
        foreach (var quest in quests.Append("count_choice"))
            World.quest.StartQuest(quest);
        foreach (var note in (string[])["dam_light", "horn_lamp"])
            World.notebook.AddNote(note);
        Give("Item/Cell");
        Greet(who);
        app.RunFrames(20);
        Assert.InRange(Dialog.AnswersCount, 2, 5);
        Say("count.lake", "say");
        app.RunFrames(30);
        Assert.True(World.notebook.HasNote("lake_" + name));
        // The last answer ends the talk, so the next greeting opens a new one in which the lake
        // must no longer be offered.
        Dialog.Choose(Dialog.AnswersCount - 1);
        Greet(who);
        app.RunFrames(20);
        Assert.Equal(-1, Answers.Find(Text("count.lake.say")));
    }

    [Theory]
    [InlineData("count_way", "", 1)]
    [InlineData("count_slip", "dam_slip", 0)]
    [InlineData("count_dam", "count_inside", 0)]
    public void Danek_sends_a_message_and_hears_the_answer(string quest, string note, int slips)
    {
        Go("ShoreHouse");
        World.quest.StartQuest(quest);
        World.notebook.AddNote(note);
        // Answers marked with # are written with their full key, because they lie outside the
        // talks.danek group that the others belong to.
        Talk("Danek", "talks.danek", "ask_clock", "ask_twelfth", "#count.danek.say_sits", "leave");
        Assert.Equal(slips, Count("Memo_Code"));
        Assert.True(World.notebook.HasNote("danek_spoon"));
        // With count_met noted, Danek has to offer say_place; once it has been said, the third
        // greeting must not offer it again.
        World.notebook.AddNote("count_met");
        Talk("Danek", "talks.danek", "#count.danek.say_place", "leave");
        Greet("Danek");
        app.RunFrames(20);
        Assert.Equal(-1, Answers.Find(Text("count.danek.say_place")));
    }

    void Crank()
    {
        // The action is chosen first, because OnInfo is not told what to do with the generator.
        World.Player!.DefultMenuAction = ContextMenuHUD.MenuType.Use;
        app.Scene.Find("Generator")!.Get<InteractiveComponent>()!.OnInfo();
    }

    /// <summary>All of these had been settled while everybody lived.</summary>
    [Theory]
    [InlineData("Cook", "talks.cook.no_guest", "tap_told", "Guard")]
    [InlineData("Scout", "talks.scout.after_shot", "sums_fed", "Wolf_1", "Wolf_2", "Wolf_3")]
    [InlineData("Mask", "count.milena.silent", "count_gate")]
    public void People_know_who_is_gone(string who, string says, string settled, params string[] dead)
    {
        Go("Camp");
        World.notebook.AddNote(settled);
        World.quest.StartQuest(settled);
        // The quest is completed before anyone is killed, so the deaths come after the matter was
        // settled. The Mask row names no dead and leaves its quest running.
        if (dead.Length > 0)
            World.quest.TryCompleteQuest(settled);
        foreach (var name in dead)
            Person(name).Kill(CharacterComponent.regularKillMode);
        Greet(who);
        app.RunFrames(60);
        // Only what follows the last "] " is compared, so "[aside] Gone." is looked up as "Gone.";
        // a text without that mark is compared whole.
        Assert.Contains(Dialog.SceneObject.GetAllInChildren<Label>(), x => x.Text.Contains(Text(says).Split("] ")[^1]));
    }

    [Fact]
    public void Milena_sends_nobody_to_a_dead_warden()
    {
        Go("Camp");
        Person("Guard").Kill(CharacterComponent.regularKillMode);
        // Both ways of asking are tried in one game, and each must end in way_late. The second
        // talk therefore also meets whatever the first has left behind.
        foreach (var (answers, leave) in (ReadOnlySpan<(string[], string)>)[(["ask_who", "ask_nought", "accept"], "thanks"), (["ask_way"], "leave")])
        {
            Greet("Mask");
            Say("count.milena", answers);
            app.RunFrames(60);
            Assert.Contains(Dialog.SceneObject.GetAllInChildren<Label>(), x => x.Text.Contains(Text("count.milena.way_late")));
            Say("count.milena", leave);
        }
    }

    [Fact]
    public void Milena_sends_nobody_for_figures_that_are_in_the_bag()
    {
        Go("Camp");
        Person("Guard").Kill(CharacterComponent.regularKillMode);
        // These are the answers that lead to way_late when only the guard is dead; the dam_slip
        // note must turn the reply into the one about the door.
        World.notebook.AddNote("dam_slip");
        Greet("Mask");
        Say("count.milena", "ask_who", "ask_nought", "accept");
        app.RunFrames(60);
        Assert.Contains(Dialog.SceneObject.GetAllInChildren<Label>(), x => x.Text.Contains(Text("count.milena.door")));
    }

    /// <summary>Older saves have a note of the first try.</summary>
    [Fact]
    public void Whoever_failed_to_haggle_may_try_again_until_it_works()
    {
        Go("Camp");
        // The old note must not take the answer away: the first talk still has to find haggle,
        // although it brings no discount.
        World.notebook.AddNote("trader_haggled");
        Talk("Wanderer", "talks.trader", "haggle", "leave");
        Assert.False(Person("Wanderer").Character.HasKey("BARTER.DISCOUNT"));
        // The raised skill is what separates the second try from the first. After it succeeds with
        // a discount of 15, haggle must be gone from the answers.
        Player.Character.GetProtoStats()!.SetSkillBonus(CharacterStats.Skill.Barter, 60);
        Talk("Wanderer", "talks.trader", "haggle", "leave");
        Assert.Equal("15", Person("Wanderer").Character.GetValue("BARTER.DISCOUNT"));
        Greet("Wanderer");
        app.RunFrames(20);
        Assert.Equal(-1, Answers.Find(Text("talks.trader.haggle")));
    }

    [Fact]
    public void One_blow_makes_enemies_elsewhere_and_the_log_and_the_pointer_tell()
    {
        Go("Camp");
        // Checked before the blow as well, so that the later change can only come from what
        // happens in between.
        Assert.False(PointsAtFoe("Youth"));
        Go("LastWater");
        var victim = Person("Runa");
        Player.Teleport(victim.Position + new Vector3(3, 0, 0), true, false);
        Player.Character.AP = 10;
        for (var i = 0; i < 2; i++)
        {
            World.Player!.Attack(victim, CharacterComponent.Aim.Torso);
            Assert.True(app.RunUntil(() => SkipLesson() && World.battle.InBattle, 10), "nobody minds");
        }
        // Two attacks are made, yet the log may hold this line just once.
        Assert.Single(Hud.Log.Lines, Game.Format(Localization.Localize("notification.faction_enemy"), victim.GetShortName()));
        Go("Camp");
        Assert.True(PointsAtFoe("Youth"), "a click to talk would strike, and nothing shows it");
        Assert.False(PointsAtFoe("Guard"));
    }

    [Fact]
    public void The_film_shows_none_of_the_dead()
    {
        string[] praised = ["tap_told", "tap_lied", "boat_tight", "boat_stolen"];
        foreach (var note in praised)
            World.notebook.AddNote(note);
        // Shown keeps the order of the clips in the film, so the expected lists fix their sequence
        // as well as their presence.
        Assert.Equal(praised, Shown());
        Go("Landing");
        // Each death removes the clips that depend on that person: boat_stolen goes with Lantern
        // and tap_told with Guard. The last two clips go after Wanderer and Cook have both died.
        Person("Lantern").Kill(CharacterComponent.regularKillMode);
        Assert.Equal(["tap_told", "tap_lied", "boat_tight"], Shown());
        Go("Camp");
        Person("Guard").Kill(CharacterComponent.regularKillMode);
        Assert.Equal(["tap_lied", "boat_tight"], Shown());
        Person("Wanderer").Kill(CharacterComponent.regularKillMode);
        Person("Cook").Kill(CharacterComponent.regularKillMode);
        Assert.Empty(Shown());

        IEnumerable<string> Shown()
        {
            var film = app.Assets.Load<Template>("UI/Movie/Ending")!.Instantiate();
            // ToArray reads the clips at once; a lazy query would only run after the film had been
            // destroyed.
            var shown = film.Get<VideoScenario>()!.clips.Where(x => x.Fits(World.notebook)).Select(x => x.trigger).ToArray();
            film.DestroyNow();
            return shown;
        }
    }

    /// <summary>Whoever chooses how it ends may have nobody left to share it with.</summary>
    [Theory]
    [InlineData("end_tide", "Twelfth", "ask_count", "ask_nought", "ask_choice", "say_tide", "do_tide")]
    [InlineData("end_road", "Twelfth", "ask_count", "ask_nought", "ask_choice", "say_road", "do_road")]
    [InlineData("end_tide", "", "force")]
    public void The_end_knows_whether_the_settlers_are_enemies(string end, string who, params string[] answers)
    {
        // Each ending is played twice, each time in a new game, first with relations to the
        // settlers untouched and then with them set to 0.
        foreach (var alone in (bool[])[false, true])
        {
            World.NewGame(true);
            Go("Dam");
            if (alone)
                World.relationship.Set("player", "settlers", 0);
            if (who.Length > 0)
                Greet(who);
            else
            {
                // The row without a partner takes the other route: Twelfth is dead, and the choice
                // is made at the gate itself.
                Person("Twelfth").Kill(CharacterComponent.KillMode.SetAsDead);
                World.Player!.DefultMenuAction = ContextMenuHUD.MenuType.Use;
                app.Scene.Find("Third_Gate")!.Get<InteractiveComponent>()!.OnInfo();
                app.RunFrames(30);
            }
            Say(who.Length > 0 ? "dam.twelfth" : "dam.gate", answers);
            Assert.True(app.RunUntil(() => app.Scene.FindAll<VideoScenario>().Count > 0, 5), "no film follows");
            var clips = app.Scene.FindAll<VideoScenario>().Single().clips;
            // Exactly two clips may fit, in this order. For end_tide that is end_tide or
            // end_tide_alone, followed by end_seen.
            Assert.Equal([alone ? end + "_alone" : end, "end_seen"], clips.Where(x => x.Fits(World.notebook)).Select(x => x.trigger));
            Assert.True(app.RunUntil(() => Game.World is { IsMainMenuMode: true } or null, 60), "the main menu does not follow");
        }
    }

    /// <summary>
    /// Stands the player 8 units from the person, puts the pointer on them and asks the input
    /// whether a click would strike. One hit is enough for true, while false means that all four
    /// tries failed.
    /// </summary>
    bool PointsAtFoe(string whom)
    {
        var who = Person(whom);
        Player.Teleport(who.Position + new Vector3(8, 0, 0), true, false);
        for (var i = 0; i < 4; i++)
        {
            app.RunFrames(30);
            SkipLesson();
            // Newcomers are spoken to, and people walk about.
            if (Dialog.InDialog)
                Dialog.End();
            // The camera is moved and given 30 frames first, because the screen point computed
            // below depends on where it looks.
            World.cameraControl!.SetPosition(who.Position);
            app.RunFrames(30);
            SkipLesson();
            // The aim is 1.2 above the person's position, at the body and not at the ground.
            var at = Camera.Main!.WorldToScreen(who.Position + new Vector3(0, 1.2f, 0));
            app.Get<InputSource>().Play().MoveTo(new Vector2(at.X, at.Y), 1).Run();
            if (Hud.GameInput.WouldStrikeAtPeace())
                return true;
        }
        return false;
    }

    static string Text(string key) => Localization.Translate("#" + key);

    /// <summary>
    /// Waits for a floating text that equals the translation of the key exactly. SkipLesson stands
    /// first in the condition so that it runs at every check, and the text only counts when it
    /// returns true.
    /// </summary>
    void AssertSaid(string key) =>
        Assert.True(app.RunUntil(() => SkipLesson() && app.Scene.FindAll<WhoopText>().Any(x => x.Text == Text(key)), 10), $"nobody says {key}");
}
