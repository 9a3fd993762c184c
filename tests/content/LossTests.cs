/*
 * Takes away the people a quest depends on, by death, disappearance or enmity, and checks that the
 * quest closes or another one takes its place. The tests load a level, start quests directly by
 * key, remove somebody and let the game run until it has reacted. Some losses are noticed without
 * the player's help, while others come out only in a talk or when a thing is used. The evidence is
 * in the quest statuses: the old key has to be Absent and a follow-up key Done or Active.
 */
using System.Numerics;
using Xunit;
using Zelk.Tests;

namespace Zelk.Content.Tests;

/// <summary>Whoever dies, flees or turns against the player takes along the quests that only they could end. Then the journal says so, or there is another way.</summary>
public sealed class LossTests : WholeGame
{
    static Quest Quests => World.quest;

    [Theory]
    [InlineData("died")]
    [InlineData("fled")]
    [InlineData("became enemies")]
    public void No_quest_waits_for_those_who(string how)
    {
        // The camp holds the people named in the table, so one level serves all the rows. Each row
        // names who is lost, the quest that hangs on them and the quest that must show the
        // outcome.
        Go("Camp");
        (string Who, string Quest, string Then)[] losses =
        [
            ("Cook", "tap", "tap_lost"), ("Cook", "bowl", "bowl_lost"), ("Wanderer", "horn", "horn_lost"), ("Wanderer", "boat", "boat_lost"),
            ("Guard", "tokens", "tokens_lost"), ("Scout", "sums", "sums_lost"), ("Mask", "count", "count_way"), ("Mechanic", "tap_tape", "tap_lost"),
        ];
        // The quests all start before anybody is lost, so the check is about quests already under
        // way.
        foreach (var (_, quest, _) in losses)
            Quests.StartQuest(quest);
        // Out of sight, so that enemies begin no fight.
        Player.Teleport(new Vector3(5, 0, 75), true, false);
        // Eight rows name six people, since Cook and Wanderer have two quests each. Distinct keeps
        // them from being lost twice.
        foreach (var name in losses.Select(x => x.Who).Distinct())
            if (how == "became enemies")
                World.relationship.Set(Player, Person(name), 0);
            else
                Lose(name, how == "died");
        // The result of the wait is left unasserted on purpose of the next line: that one names
        // the rows which did not end, where a bare timeout would not.
        app.RunUntil(() => losses.All(x => Quests.GetStatus(x.Quest) == Quest.Status.Absent), 40);
        // Losing Mask opens another way, so count_way must be Active, while the other outcomes are
        // Done at once. Both tap and tap_tape end in tap_lost.
        Assert.All(losses, x => Assert.Equal((Quest.Status.Absent, x.Then == "count_way" ? Quest.Status.Active : Quest.Status.Done), (Quests.GetStatus(x.Quest), Quests.GetStatus(x.Then))));
    }

    /// <summary>The one who asked is there, and somebody else is needed who is not.</summary>
    [Theory]
    [InlineData("tap", "Cook", "talks.cook.say_nobody", "Guard")]
    [InlineData("tap", "Cook", "talks.cook.say_nobody", "Mechanic")]
    [InlineData("bowl", "Cook", "talks.cook.say_gone", "Lidia")]
    [InlineData("tokens", "Guard", "talks.guard.say_dead", "Youth")]
    [InlineData("sums", "Scout", "talks.scout.say_shot", "Wolf_1", "Wolf_2", "Wolf_3")]
    public void A_quest_ends_without(string quest, string asked, string answer, params string[] gone)
    {
        Go("Camp");
        Quests.StartQuest(quest);
        // The people are destroyed after the quest has started, and ten frames pass before the
        // talk, so the answer is offered to a player who already has the quest.
        foreach (var name in gone)
            Person(name).SceneObject.Destroy();
        app.RunFrames(10);
        Talk(asked, answer);
        Assert.Equal(Quest.Status.Absent, Quests.GetStatus(quest));
        // Any outcome of the quest will do. For "tap" a finished "tap_lost" counts, and the
        // underscore keeps out keys that merely begin with the same letters.
        Assert.Contains(Quests.Quests, x => x.Value == Quest.Status.Done && x.Key.StartsWith(quest + "_", StringComparison.OrdinalIgnoreCase));
    }

    /// <summary>What is left is to tell it to the one who asked.</summary>
    [Theory]
    [InlineData("tap", "tap_ask", "Mechanic", "tap_tell")]
    [InlineData("tap", "tap_clay", "Guard", "tap_tell")]
    [InlineData("bowl", "bowl_look", "Lidia", "bowl_tell")]
    [InlineData("tokens", "tokens_ask", "Youth", "tokens_right")]
    [InlineData("sums", "", "Wolf_1 Wolf_2 Wolf_3", "sums_tell")]
    public void The_journal_sends_nobody_to(string quest, string step, string gone, string then)
    {
        Go("Camp");
        Quests.StartQuest(quest);
        Quests.StartQuest(step);
        // The wolves come as one string and are split at the spaces, so three calls remove them.
        // The others are single names and pass through unchanged.
        foreach (var name in gone.Split(' '))
            Lose(name, false);
        Assert.True(app.RunUntil(() => Quests.GetStatus(then) == Quest.Status.Active, 10));
        // The follow-up is already known to be Active. A count of 2 therefore leaves room for one
        // more quest beside it, and a count of 1, for sums, for none: the step that pointed to the
        // lost person must be gone.
        Assert.Equal(step.Length > 0 ? 2 : 1, Quests.GetActiveCount());
    }

    [Fact]
    public void The_horn_is_given_up_when_its_keeper_is_gone()
    {
        Go("Street");
        Lose("Keeper", true);
        // The keeper dies in another level than the one where the horn is asked for. The note has
        // to be written before the street is left, because it is what carries the news to the
        // camp.
        Assert.True(app.RunUntil(() => World.notebook.HasNote("keeper_dead"), 20));
        Go("Camp");
        Quests.StartQuest("horn");
        Talk("Wanderer", "talks.trader.say_lost");
        Assert.Equal((Quest.Status.Absent, Quest.Status.Done), (Quests.GetStatus("horn"), Quests.GetStatus("horn_lost")));
    }

    [Fact]
    public void A_car_without_an_owner_can_be_taken()
    {
        Go("ShoreHouse");
        Quests.StartQuest("car");
        Lose("Danek", true);
        // Nobody clicks here: the default action is set to Use first, and OnInfo is then called on
        // the car itself.
        World.Player!.DefultMenuAction = ContextMenuHUD.MenuType.Use;
        app.Scene.Find("Shed_Car")!.Get<InteractiveComponent>()!.OnInfo();
        Assert.True(app.RunUntil(() => Quests.GetStatus("car_left") == Quest.Status.Done, 5));
        Assert.Equal(Quest.Status.Absent, Quests.GetStatus("car"));
    }

    [Fact]
    public void The_gate_still_ends_the_story_when_nobody_counts()
    {
        Go("Dam");
        Quests.StartQuest("count_dam");
        Lose("Twelfth", true);
        // The death alone has to move the story from count_dam to count_gate. Only then is the
        // gate used, and forcing it must close count_gate and finish count_tide.
        Assert.True(app.RunUntil(() => Quests.GetStatus("count_gate") == Quest.Status.Active, 10));
        Assert.Equal(Quest.Status.Absent, Quests.GetStatus("count_dam"));
        World.Player!.DefultMenuAction = ContextMenuHUD.MenuType.Use;
        app.Scene.Find("Third_Gate")!.Get<InteractiveComponent>()!.OnInfo();
        app.RunFrames(30);
        Choose("dam.gate.force");
        Assert.True(app.RunUntil(() => Quests.GetStatus("count_tide") == Quest.Status.Done, 5));
        Assert.Equal(Quest.Status.Absent, Quests.GetStatus("count_gate"));
    }

    /// <summary>
    /// Removes somebody in one of two ways. A dead person goes through Kill and stays in the scene,
    /// while one who fled is deactivated together with the scene object and does not die.
    /// </summary>
    void Lose(string name, bool dead)
    {
        var who = Person(name);
        if (dead)
        {
            who.Kill(CharacterComponent.KillMode.SetAsDead);
            return;
        }
        who.Deactivate();
        who.SceneObject.SetActive(false);
    }

    void Talk(string with, string answer)
    {
        Greet(with);
        app.RunFrames(30);
        Choose(answer);
    }

    /// <summary>
    /// Answers are picked by their shown text, so the key is translated first: "dam.gate.force" is
    /// looked up as "#dam.gate.force". The sixty frames afterwards let the consequences happen
    /// before a test looks.
    /// </summary>
    void Choose(string answer)
    {
        Answers.Choose(Localization.Translate("#" + answer));
        app.RunFrames(60);
    }
}
