/*
 * Runs small talks through the dialog window and checks answers, transcript, selection and above
 * all that a talk leaves nothing behind. Begin plays the Chat script on the partner and lets its
 * first phrase appear; the test then chooses answers by their place, counted from 0, and lets the
 * world run, as a choice takes effect only after a while. Dispose fails a test if the world has
 * logged an error.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;
using Zelk.UI.Utils;
using static Zelk.CharacterStats;

namespace Zelk.Tests;

/// <summary>Scripts that talk with the player through the window.</summary>
public sealed class DialogTests : IDisposable
{
    /// <summary>
    /// Each node has a name, a type, the nodes it leads to, and then its values. Yes and No leave
    /// different notes, so a test can see which branch ran. Only No goes on to a second phrase,
    /// after a node that shows the partner's name.
    /// </summary>
    const string Chat = """
        begin: DialogBeginNode ask; ask: DialogPhraseNode yes no maybe, text Well?;
        yes: DialogAnswerNode note_yes end, text Yes; note_yes: NotebookAddNoteNode, note_key yes;
        no: DialogAnswerNode note_no tell, text No; note_no: NotebookAddNoteNode, note_key no;
        maybe: DialogContinueNode end;
        tell: DialogShowNameNode told; told: DialogPhraseNode bye, text #talks.cook.truth; bye: DialogAnswerNode end, text Bye; end: DialogEndNode
        """;

    readonly StockWorld world = new();
    readonly CharacterComponent partner;

    public DialogTests()
    {
        Game.World.TutorialController.Skip(world.Player);
        partner = world.Enter("Man", "Cook", new Vector3(7, 0, 5));
    }

    static DialogHUD Dialog => Game.World.HUD.Dialog;

    int Charisma => world.Player.Character.Stats.Charisma;

    public void Dispose()
    {
        Assert.Empty(world.Errors);
        world.Dispose();
    }

    [Fact]
    public void Only_the_answer_that_was_chosen_first_is_given()
    {
        Begin();
        // The continue node counts as an answer too, which makes three. The name is still hidden.
        Assert.Equal((3, "..."), (Dialog.AnswersCount, Dialog.GetDialogName()));
        Dialog.Choose(1);
        // Both of these come while the first choice is waiting, and must be ignored; otherwise the
        // note of Yes would turn up, or No would be given twice.
        Dialog.Choose(1);
        Dialog.Choose(0);
        world.Run(0.25);
        // A quarter of a second is not yet enough for the choice to take effect; 0.45 in all is.
        Assert.False(Game.World.notebook.HasNote("no"));
        world.Run(0.2);
        Assert.Equal((true, false), (Game.World.notebook.HasNote("no"), Game.World.notebook.HasNote("yes")));
        Assert.Equal((1, "Ostap"), (Dialog.AnswersCount, Dialog.GetDialogName()));
        var said = Dialog.SceneObject.FindDeep("Transcript")!.GetAllInChildren<Label>().ConvertAll(x => x.Text);
        Assert.Equal("- Well?", said[0]);
        Assert.EndsWith(":</color></b>\nNo", said[1], StringComparison.Ordinal);
        Assert.Equal("<i><color=#F8FFEC99>[He lays the ladle down as if it might go off.]</color></i>", said[2]);
    }

    [Fact]
    public void A_gamepad_begins_at_the_first_of_the_new_answers()
    {
        Dialog.Begin();
        for (var phrase = 0; phrase < 2; phrase++)
        {
            Dialog.Phrase("Well?", "");
            for (var i = 0; i < 3; i++)
                Dialog.AddAnswer("Well what?", false, static () => { }, "");
            world.Run(0.2);
            Assert.Equal("Answer1", Ui.Selected!.Name);
            // Moves the selection away from the first answer, so that the second round proves that
            // new answers bring it back there.
            Dialog.SceneObject.Find(DialogHUD.GetAnswerItemPath(2))!.Get<Selectable>()!.Select();
            world.Run(0.2);
        }
    }

    [Fact]
    public void What_a_gamepad_has_selected_loses_its_outline_only_while_people_talk()
    {
        Game.World.HUD.GameInput.SelectEntity(partner);
        var selection = Game.World.Player!.Selection;
        Assert.True(selection.HasSelection(partner));
        Begin();
        Assert.False(selection.HasSelection(partner));
        // The outline is only put aside for the talk and has to return by itself, without
        // selecting the partner again.
        Dialog.End();
        Assert.True(selection.HasSelection(partner));
    }

    [Fact]
    public void Whoever_caught_the_player_in_a_pocket_shows_it_in_the_next_talks()
    {
        var coin = StockWorld.Make<Item>("Tokens");
        Game.World.Player!.stealInteractive = partner;
        // Stealing may succeed several times, so it is tried until it fails, which is when the
        // player is caught.
        while (Game.World.Player.TrySteal(coin, false))
            continue;
        Begin();
        var said = Dialog.SceneObject.FindDeep("Transcript")!.GetAllInChildren<Label>().ConvertAll(x => x.Text);
        // The remark stands before the phrase in the same line of the transcript.
        Assert.Equal(["- <i><color=#F8FFEC99>[One hand stays on the pocket that yours was caught in.]</color></i> Well?"], said);
    }

    [Theory]
    [InlineData("a battle begins")]
    [InlineData("the partner dies")]
    [InlineData("the partner is gone")]
    [InlineData("the player dies")]
    [InlineData("the window of trades was open")]
    public void A_talk_that_is_disturbed_still_ends(string how)
    {
        // SexAppeal adds 2 to Charisma for as long as a talk lasts. It shows whether a talk was
        // properly ended: if an ending is missed, the bonus stays.
        world.Player.Character.GetProtoStats()!.PerksObservable.Add(Perk.SexAppeal);
        var charisma = Charisma;
        Begin();
        Assert.Equal(charisma + 2, Charisma);
        switch (how)
        {
            case "a battle begins":
                var wolf = world.Enter("Man", "Stray", new Vector3(9, 0, 9));
                Game.World.relationship.Set(wolf, world.Player, 0);
                Game.World.battle.ToBattle(wolf, true);
                Game.World.battle.ToBattle(world.Player, true);
                break;
            case "the partner dies":
                partner.Kill(CharacterComponent.KillMode.SetAsDead);
                break;
            case "the partner is gone":
                // The object is gone at once, with the talk still open on it.
                partner.SceneObject.DestroyNow();
                break;
            case "the player dies":
                world.Player.Kill(CharacterComponent.KillMode.SetAsDead);
                break;
            default:
                Dialog.OnBarterClick();
                world.Run(0.1);
                // Trading hides the window but doesn't end the talk. Closing the trade must bring
                // back the same three answers.
                Assert.Equal((true, false), (Dialog.InDialog, Dialog.SceneObject.Active));
                Game.World.HUD.Barter.Close();
                Assert.Equal((3, true), (Dialog.AnswersCount, Dialog.SceneObject.Active));
                break;
        }
        world.Run(0.5);
        // After a trade this gives Yes, which leads to the end. In the other cases the talk is
        // already over, and a late choice must do no harm.
        Dialog.Choose(0);
        world.Run(0.5);
        Assert.Equal((false, false, charisma), (Dialog.InDialog, Dialog.SceneObject.Active, Charisma));
        // No window may be left on the stack, or the game would stay behind it.
        Assert.Equal(CanvasesSwitcher.CanvasKind.Game, Game.World.HUD.GetCanvasesStackedSwitcher.Top());
    }

    [Fact]
    public void The_dead_say_no_more()
    {
        Begin();
        var silent = 0;
        Game.World.HUD.Whoop("One more thing.", default, partner.SceneObject, PlayerHUD.DefaultWhoopColor, _ => silent++);
        // Health is set to 0 without a call to Kill. The next run of the world has to notice it,
        // end the talk and end the text he was saying, whose callback must come just once.
        partner.Character.HP = 0;
        world.Run(0.1);
        Assert.Equal((false, true, 1), (Dialog.InDialog, partner.Character.InDead, silent));
    }

    /// <summary>
    /// Starts Chat with the partner. Without the short run the first phrase and its answers might
    /// not be there when a test chooses.
    /// </summary>
    void Begin()
    {
        Game.World.PlayState(CacheGameData.LoadSequence(ScriptWorld.Text(Chat), "test"), partner.SceneObject, false);
        world.Run(0.1);
        Assert.True(Dialog.InDialog);
    }
}
