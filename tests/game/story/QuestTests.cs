/*
 * Tests the quest log and the notebook of a running Game.World, both of which treat names without
 * regard to case and write them in capitals. The constructor takes both from the world that the
 * field initializer has just built, and gathers the names of analytics events in a list. The tests
 * use that list to see that a repeated or refused call reports nothing.
 */
using JSon;
using Xunit;

namespace Zelk.Tests;

public sealed class QuestTests : IDisposable
{
    readonly TestWorld world = new();
    readonly List<string> sent = [];
    readonly Quest quest;
    readonly Notebook notebook;

    public QuestTests()
    {
        (quest, notebook) = (Game.World.quest, Game.World.notebook);
        Game.World.analytics.Sent += (name, _) => sent.Add(name);
    }

    public void Dispose() => world.Dispose();

    [Fact]
    public void A_quest_runs_is_done_and_can_begin_anew()
    {
        Assert.False(quest.TryCompleteQuest("Find_Dog"));
        // An empty name is ignored, and the third call differs from the second only in case, so
        // one quest is active.
        quest.StartQuest("");
        quest.StartQuest("Find_Dog");
        quest.StartQuest("FIND_DOG");
        Assert.Equal((Quest.Status.Active, 1, 0), (quest.GetStatus("find_dog"), quest.GetActiveCount(), quest.GetDoneCount()));
        Assert.True(quest.TryCompleteQuest("FIND_DOG"));
        Assert.False(quest.TryCompleteQuest("Find_Dog"));
        // One start and one completion account for all three events; the refused completions and
        // the repeated start add none.
        Assert.Equal(["quest_started", "quest_finished", "Quest"], sent);
        Assert.True(Game.World.CircleSavesController.Waiting);
        quest.ResetQuest("find_dog");
        Assert.Equal(Quest.Status.Absent, quest.GetStatus("Find_Dog"));
        quest.StartQuest("Find_Dog");
        Assert.Equal(Quest.Status.Active, quest.GetStatus("Find_Dog"));
    }

    [Fact]
    public void Saved_quests_are_known_however_they_are_written()
    {
        quest.StartQuest("Old");
        // Find_Cat and FIND_CAT are the same quest, and the later entry wins, so it is done. A
        // status of 7 is dropped, and loading replaces what was there, so Old is gone: two quests
        // remain.
        quest.Deserialize(JParser.Parse("""{"find_dog":"1","Find_Cat":"0","FIND_CAT":"1","Broken":"7"}"""));
        Assert.Equal((Quest.Status.Done, Quest.Status.Done, Quest.Status.Absent, 2), (quest.GetStatus("Find_Dog"), quest.GetStatus("find_cat"), quest.GetStatus("Old"), quest.Quests.Count));
        var node = new JObject();
        quest.Serialize(node);
        Assert.Equal("""{"FIND_DOG":"1", "FIND_CAT":"1"}""", node.ToString());
    }

    /// <summary>
    /// What counts is a closing bracket with at least two letters of group before it; the opening
    /// one may be missing. Without a group the ref argument keeps its old value and the whole text
    /// is the description.
    /// </summary>
    [Theory]
    [InlineData("[Ox] Feed it", true, "Ox", " Feed it")]
    [InlineData("[O] Feed it", false, "old", "[O] Feed it")]
    [InlineData("Feed it", false, "old", "Feed it")]
    [InlineData("Ox] Feed it", true, "Ox", " Feed it")]
    [InlineData("] Feed [it", false, "old", "] Feed [it")]
    public void The_journal_finds_the_group_in_the_text(string text, bool found, string group, string description)
    {
        world.Test.Write("Texts/en/strings/quests.json", $$"""{ "feed": "{{text}}" }""");
        Localization.Setup("en", true);
        var read = "old";
        Assert.Equal((found, group, description), (Quest.SeparateGroup("FEED", ref read, out var rest), read, rest));
    }

    [Fact]
    public void Notes_are_kept_in_capitals_and_once()
    {
        notebook.AddNote("Seen_Dam");
        notebook.AddNote("SEEN_DAM");
        notebook.AddNote("");
        // Three calls, one event: the second note was already there and the empty one is refused.
        Assert.Equal((true, false, 1), (notebook.HasNote("seen_dam"), notebook.HasNote(""), sent.Count));
        // Loading keeps duplicates: a and A become two entries of A. The first removal therefore
        // leaves one behind, and only the second makes the note disappear.
        notebook.Deserialize(JParser.Parse("""["a","A","b"]"""));
        notebook.RemoveNote("");
        notebook.RemoveNote("a");
        Assert.Equal((true, false), (notebook.HasNote("A"), notebook.HasNote("Seen_Dam")));
        notebook.RemoveNote("a");
        Assert.False(notebook.HasNote("A"));
        var node = new JArray();
        notebook.Serialize(node);
        Assert.Equal("""[ "B" ]""", node.ToString());
    }
}
