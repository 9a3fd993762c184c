/*
 * Plays the story through its quests, talks and doors, and checks after each step which quest is
 * active. The longest test goes from the first lesson to one of three ends; the others take up
 * single promises, such as lessons that teach once, a slip read early, a save made at the gate and
 * people who answer when spoken to. Open is the main check between steps, and it is strict: one
 * active quest and no other. Lessons can appear at any time, so most waits skip them as they go.
 */
using System.Numerics;
using Xunit;
using Zelk.SaveLoad;

namespace Zelk.Content.Tests;

/// <summary>The story from the first lesson to its end, by somebody who does nothing else.</summary>
public sealed class StoryTests : WholeGame
{
    [Theory]
    [InlineData("tide")]
    [InlineData("chair")]
    [InlineData("road")]
    public void One_road_leads_from_the_first_lesson_to_each_end(string end)
    {
        FirstLevel.Enter(false);
        Arrive("TrainingCamp");
        Assert.True(Player.HasPerk(CharacterStats.Perk.Prologue));
        Open("road");
        Leave("ToRoad", "Beginning");
        Leave("ToCamp", "Camp");
        // SkipLesson stands first, so it runs at each check, also while the talk has not begun.
        Assert.True(app.RunUntil(() => SkipLesson() && Dialog.InDialog, 30), "nobody turns to the newcomer");
        Assert.False(Player.HasPerk(CharacterStats.Perk.Prologue));
        Open("count");
        Say("count.milena", "ask_who", "ask_nought", "accept", "thanks");
        Open("count_way");

        Player.Character.GetProtoStats()!.SetSkillBonus(CharacterStats.Skill.Speech, 60);
        Talk("Guard", "talks.guard", "ask_way", "say_why", "leave");
        Assert.True(Holds("Memo_Code"));
        Go("Dam", "EnterPoint");
        var lost = app.Scene.Find("Code_Door")!.Get<DoorComponent>()!.door!.pinCode;
        // The number the player has learned and the one the door was given must be the same.
        Assert.Equal(Player.Entity!.GetValue("DAM_CODE"), lost.ToString());

        // Inside as soon as the lock is open, whoever opened it.
        app.RunFrames(90);
        Open("count_slip");
        // The lock is opened by hand, without code or tool, so the next quest can only follow from
        // the state of the lock.
        app.Scene.Find("Code_Door")!.Get<DoorComponent>()!.door!.lockLevel = 0;
        Assert.True(app.RunUntil(() => World.quest.GetStatus("count_dam") == Quest.Status.Active, 3));
        Player.Teleport(app.Scene.Find("Way_On")!.Position, true, false);
        // Shut at this point, so that its opening further down can be put down to the generator.
        Assert.False(app.Scene.Find("Hall_Door")!.Get<DoorComponent>()!.IsOpen);
        World.Player!.DefultMenuAction = ContextMenuHUD.MenuType.Use;
        Give("Consumable/Jerrycan");
        app.Scene.Find("Generator")!.Get<InteractiveComponent>()!.Use(Player);
        Assert.True(app.RunUntil(() => SkipLesson() && app.Scene.Find("Hall_Door")!.Get<DoorComponent>()!.IsOpen, 20), "the way to the hall stays shut");
        Open("count_hall");

        // The end names both answers and the quest: "tide" gives say_tide and do_tide, and then
        // count_tide must be done.
        Talk("Twelfth", "dam.twelfth", "ask_count", "ask_nought", "ask_choice", "say_" + end, "do_" + end);
        Assert.True(app.RunUntil(() => World.quest.GetStatus("count_" + end) == Quest.Status.Done, 5), "the choice is not remembered");
        Assert.DoesNotContain(World.quest.Quests, x => x.Key.StartsWith("count", StringComparison.OrdinalIgnoreCase) && x.Value == Quest.Status.Active);
        // The pattern is false for a missing world too, so the wait simply goes on while there is
        // none.
        Assert.True(app.RunUntil(() => SkipLesson() && Game.World is { IsMainMenuMode: true }, 60), "the main menu does not follow the film");
    }

    /// <summary>Also somebody who comes up the drain, and kills instead of asking.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Each_turning_point_teaches_once(bool kills)
    {
        World.NewGame(true);
        World.notebook.AddNote("newcomer");
        Go("Camp");
        AssertLearned(1);
        // The second visit repeats the first and must teach nothing new.
        for (var i = 0; i < 2; i++)
        {
            Go("Dam", "FromDrain");
            // The camp taught the first lesson and the first arrival here the second. Meeting or
            // killing Twelfth adds the third, so the second visit begins with three.
            AssertLearned(i == 0 ? 2 : 3);
            // The greeting is repeated on both visits, but a dead man cannot be killed again.
            if (!kills)
                Greet("Twelfth");
            else if (i == 0)
                Person("Twelfth").Kill(CharacterComponent.regularKillMode);
            AssertLearned(3);
            if (Dialog.InDialog)
                Dialog.End();
            Go("LastWater");
        }

        void AssertLearned(int times)
        {
            var points = Player.Character.GetProtoStats()!.FreeSpecPointsObservable;
            var expected = times * World.GetSpecPointsPerLevelByGameDifficult();
            // Waits until the points are there and then 60 frames longer, so that a lesson taught
            // twice shows up as too many. The result of the wait is not needed, as the comparison
            // below fails with both numbers.
            app.RunUntil(() => SkipLesson() && points.Value >= expected, 40);
            app.RunFrames(60);
            Assert.Equal(expected, points.Value);
        }
    }

    [Fact]
    public void Whoever_reads_a_stolen_slip_need_not_ask_for_the_figures()
    {
        Go("Camp");
        World.quest.StartQuest("count");
        ((Memo)Make("Memo/Memo_Code")).Read();
        app.RunFrames(10);
        // Reading the slip early does not move the story: the quest for the count stays the only
        // one.
        Open("count");
        Hud.Memo.Hide();
        Talk("Mask", "count.milena", "ask_who", "ask_nought", "accept", "thanks");
        // The same answers lead to count_way in the full story. Here the slip has been read, and
        // that step is passed over.
        Open("count_slip");
        // Sets the story back to the search for the figures, to show that reading the slip also
        // ends a search already begun.
        World.quest.ResetQuest("count_slip");
        World.quest.StartQuest("count_way");
        ((Memo)Make("Memo/Memo_Code")).Read();
        app.RunFrames(10);
        Open("count_slip");
    }

    [Fact]
    public void Whoever_loads_the_save_made_at_the_gate_is_welcomed_too()
    {
        FirstLevel.Enter(true);
        Arrive("Beginning");
        Assert.True(app.RunUntil(() => !Hud.HasWaitState, 10));
        World.NextLevel("Camp", "FromStreet", true, true);
        // The save is made on the way into the camp, so loading has to wait until it exists.
        Assert.True(app.RunUntil(() => SaveGameLogic.SaveExist(CircleSavesController.LevelSlot), 20), "nothing is saved on entering the camp");
        Assert.True(LoadGameLogic.LoadGame(World, CircleSavesController.LevelSlot));
        Assert.True(app.RunUntil(() => SkipLesson() && Dialog.InDialog, 40), "nobody turns to the newcomer");
        Open("count");
        Assert.False(World.notebook.HasNote("newcomer"), "the next visit would begin like the first");
    }

    [Fact]
    public void Whoever_skips_the_lessons_is_not_interrupted_by_any()
    {
        FirstLevel.Enter(true);
        Assert.True(app.RunUntil(() => World.LevelName == "Beginning" && !World.IsLevelLoading, 10));
        // Raises each event there is, so a new member of the enum is tested without a change here.
        foreach (var told in Enum.GetValues<TutorialEvent>())
            World.TutorialController.HandleEvent(told);
        app.RunFrames(60);
        Assert.False(Hud.TutorialOverlay.IsActive);
    }

    [Theory]
    [InlineData("Camp")]
    [InlineData("Landing")]
    public void Everybody_can_be_walked_up_to_and_talked_to(string level)
    {
        FirstLevel.Enter(true);
        Arrive("Beginning");
        Go(level, "EnterPoint");
        var mute = new List<string>();
        // The list is fixed before the first walk, nearest first, because the player's position
        // changes with each visit.
        foreach (var who in app.Scene.FindAll<CharacterComponent>().Where(x => x != Player && x.Character.CharProto!.Dialog.IsValid()).OrderBy(x => Vector3.Distance(x.Position, Player.Position)).ToList())
        {
            // Takes the last answer, index 2 of three, until the talk is over. The loop has no
            // other end, so last answers must lead out of a dialog.
            while (Dialog.InDialog)
            {
                Dialog.Choose(Dialog.AnswersCount - 1);
                app.RunFrames(30);
            }
            Player.SetAction(new CharacterComponent.DialogAction(who));
            if (!app.RunUntil(() => Dialog.InDialog || World.battle.InBattle, 25))
                mute.Add(who.Name);
            // A fight ends the round; whoever was mute before it still fails the test.
            if (World.battle.InBattle)
                break;
        }
        Assert.Empty(mute);
    }

    /// <summary>
    /// Compares the bare name of the prototype, "Memo_Code", and not the path "Memo/Memo_Code" with
    /// which the thing is made.
    /// </summary>
    static bool Holds(string thing) => Player.Character.Inventory.GetItems().Exists(x => x.Prototype!.Name == thing);

    /// <summary>
    /// Compares the whole list and not just one entry: an old quest left active fails as surely as
    /// a missing one. Upper case on both sides makes the spelling of keys irrelevant.
    /// </summary>
    static void Open(string quest) => Assert.Equal([quest.ToUpperInvariant()], World.quest.Quests.Where(x => x.Value == Quest.Status.Active).Select(x => x.Key.ToUpperInvariant()));

    void Leave(string exit, string level)
    {
        app.RunFrames(10);
        // A lesson still on display is put away before the player is set down on the exit.
        Hud.TutorialOverlay.Hide();
        Player.Teleport(app.Scene.Find(exit)!.Position, true, false);
        Arrive(level);
    }
}
