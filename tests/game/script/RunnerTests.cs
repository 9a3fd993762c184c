/*
 * Pins down how scripts are stepped: the order of branches, late answers, what happens within one
 * pass, loops that never pause, and faulty scripts. Most tests play a short script, run frames by
 * hand and read ScriptWorld.Steps for what ran and script.Errors for what was logged. Steps is
 * cleared between phases where old entries would hide what the next phase does.
 */
using JSon;
using Xunit;
using Zelk.Engine;

namespace Zelk.Tests;

public sealed class RunnerTests : IDisposable
{
    readonly ScriptWorld script = new();

    static RunnerTests() => ClassCreator.Add(typeof(Note).Assembly);

    public void Dispose() => script.Dispose();

    /// <summary>
    /// A branch is followed to its end before the next child starts: a leads to b and d, yet c, the
    /// child of b, comes before d. No frame is run, so the whole chain ends within Play.
    /// </summary>
    [Fact]
    public void Steps_that_end_at_once_run_to_the_end_of_each_branch_in_turn()
    {
        script.Play("a: Note b d, text a; b: Note c, text b; c: Note, text c; d: Note, text d");
        Assert.Equal(["a", "b", "c", "d"], ScriptWorld.Steps);
    }

    [Fact]
    public void An_answer_that_comes_later_goes_on_where_it_is_given()
    {
        script.Play("a: Ask no yes; no: Note, text no; yes: Note, text yes");
        script.Run(3);
        Assert.Empty(ScriptWorld.Steps);
        // Index 1 picks the second child, yes. It runs inside this call, and the frame after it
        // adds nothing.
        Ask.Answer!(1);
        Assert.Equal(["yes"], ScriptWorld.Steps);
        script.Run();
        Assert.Equal(["yes"], ScriptWorld.Steps);
    }

    /// <summary>
    /// Later hands over to b during the pass, and b, begun there, is updated twice in that same
    /// frame: begin, wait, wait. After StopState the count stays at 3.
    /// </summary>
    [Fact]
    public void What_begins_during_a_pass_is_stepped_again_in_it()
    {
        script.Play("a: Later b; b: Forever");
        Assert.Empty(ScriptWorld.Steps);
        script.Run();
        Assert.Equal(["begin", "wait", "wait"], ScriptWorld.Steps);
        Game.World.StopState(script.Owner.SceneObject);
        script.Run();
        Assert.Equal(3, ScriptWorld.Steps.Count);
    }

    [Fact]
    public void A_template_can_hold_a_script_that_its_button_plays()
    {
        // The script is JSON placed inside a JSON string, so its quotes need a backslash.
        var source = ScriptWorld.Text("a: Note b, text a; b: Note, text b").Replace("\"", "\\\"");
        var lever = script.World.Test.Template($$"""
            { "name": "Lever", "RectNode": {}, "NodeComponent": { "mSource": "{{source}}" }, "Button": { "onClick": [ { "on": "#Lever", "call": "PlayState" } ] } }
            """).Instantiate();
        lever.Get<Button>()!.Click();
        lever.Get<Button>()!.Click();
        Assert.Equal(["a", "b", "a", "b"], ScriptWorld.Steps);
    }

    [Fact]
    public void Each_kind_of_step_is_written_and_read_again()
    {
        // Finds the types by reflection, so a new node class is covered as soon as it exists; it
        // needs a public parameterless constructor to be made here.
        foreach (var type in typeof(StateNode).Assembly.GetTypes().Where(x => x.IsSubclassOf(typeof(StateNode)) && !x.IsAbstract))
        {
            var record = Write((StateNode)Activator.CreateInstance(type)!);
            // Names the type for Load; the second record gets the same entry so that the two texts
            // can match.
            record["class"] = type.Name;
            var again = Write(StateNode.Load(record)!);
            again["class"] = type.Name;
            Assert.Equal(record.ToString(), again.ToString());
        }

        static JObject Write(StateNode node)
        {
            var record = new JObject();
            node.Serialize(record);
            return record;
        }
    }

    /// <summary>
    /// Such a loop is cut off within a frame but goes on in the next one: x shows up again after
    /// Steps is cleared. A single error is logged over all these frames, and the player's script
    /// still gets its turn.
    /// </summary>
    [Theory]
    [InlineData("a: Note a, text x")]
    [InlineData("a: Note a a, text x")]
    [InlineData("a: Later b; b: Note a, text x")]
    public void A_loop_without_a_pause_goes_on_until_it_is_stopped_and_leaves_the_others_alone(string loop)
    {
        script.Play(loop);
        script.Run(3);
        script.Play("a: Later b; b: Note, text fine", script.Player);
        script.Run(2);
        Assert.Contains("fine", ScriptWorld.Steps);
        ScriptWorld.Steps.Clear();
        script.Run();
        Assert.Contains("x", ScriptWorld.Steps);
        Assert.Contains("A loop", Assert.Single(script.Errors), StringComparison.Ordinal);
        Game.World.StopState(script.Owner.SceneObject);
        ScriptWorld.Steps.Clear();
        script.Run(3);
        Assert.Empty(ScriptWorld.Steps);
    }

    /// <summary>
    /// The end of a wait starts eight more, so the number of waiting steps grows from 1 to 8, 64,
    /// 512 and on until the runner steps in. Here the message has to say that they are stopped, and
    /// name the script and the state.
    /// </summary>
    [Fact]
    public void A_script_that_starts_itself_twice_after_each_pause_is_stopped_and_named()
    {
        script.Play("a: WaitNode a a a a a a a a, waitTime 0.05");
        script.Run(40);
        Assert.Contains(script.Errors, x => x.EndsWith("steps ran at once, so these are stopped: script 'test', state 'a' (WaitNode).", StringComparison.Ordinal));
        script.Play("a: Later b; b: Note, text fine", script.Player);
        script.Run(2);
        Assert.Contains("fine", ScriptWorld.Steps);
    }

    [Fact]
    public void A_step_that_finds_nothing_says_so_unless_it_only_asked()
    {
        script.Play("a: ObjectRemoveNode b; b: CharacterExistsNode c c, objectName Ghost; c: CharacterKillNode c d, objectName Ghost; d: Forever");
        Game.World.StopState(script.Owner.SceneObject);
        // ObjectRemoveNode without a name must not take away the world's own object.
        Assert.True(Game.World.SceneObject.Active);
        // Exactly two complaints may remain: the question about Ghost logs none, and c, which
        // leads back to itself, logs its own once.
        Assert.Collection(
            script.Errors.Where(x => !x.StartsWith("A loop", StringComparison.Ordinal)),
            x => Assert.Contains("state 'a' (ObjectRemoveNode)", x, StringComparison.Ordinal),
            x => Assert.Contains("'Ghost': script 'test', state 'c' (CharacterKillNode)", x, StringComparison.Ordinal));
    }

    /// <summary>
    /// Covers an unknown class, a class that is no StateNode, a child that isn't defined and a
    /// Start that throws. Each gives one error over three frames, and a sound script played
    /// afterwards runs as usual.
    /// </summary>
    [Theory]
    [InlineData("a: Nothing", "Nothing")]
    [InlineData("a: Item", "Item isn't StateNode")]
    [InlineData("a: Note b, text x", "no state 'b'")]
    [InlineData("a: Broken", "no luck")]
    public void A_faulty_script_is_named_and_leaves_the_others_alone(string faulty, string message)
    {
        script.Play(faulty);
        script.Run(3);
        Assert.Contains(message, Assert.Single(script.Errors), StringComparison.Ordinal);
        // The row with the missing child b may have written x before it failed.
        ScriptWorld.Steps.Clear();
        script.Play("a: Later b; b: Note, text fine");
        script.Run(2);
        Assert.Equal(["fine"], ScriptWorld.Steps);
    }
}
