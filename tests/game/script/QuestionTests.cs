/*
 * Covers nodes that branch on a question, nodes that remember a value, and nodes that pause or
 * start another script. The tables turn a row into a tiny script, play it on the owner and compare
 * what its Note steps wrote to ScriptWorld.Steps; Prepare first sets the keys, places and clock
 * that the rows count on. A new ScriptWorld starts with an empty Steps list, so rows do not mix.
 */
using Xunit;
using Zelk.Engine;

namespace Zelk.Tests;

/// <summary>What each step asks, remembers and answers. The owner remembers N=7, the player P=3, and it is half past seven.</summary>
public sealed class QuestionTests : IDisposable
{
    readonly ScriptWorld script = new();

    /// <summary>
    /// Runs before the first instance is made, so that scripts can find Note and the other test
    /// nodes by name.
    /// </summary>
    static QuestionTests() => ClassCreator.Add(typeof(Note).Assembly);

    public void Dispose() => script.Dispose();

    /// <summary>
    /// An empty answer means that neither branch runs, as in the period row with the offset Later.
    /// HasKeyValueNode compares text, so 07 is not 7, while CompareKeyValueNode can compare by
    /// size: 7 is greater than the 3 of $P$. Borders count as inside: the two people stand 5 apart,
    /// so radius 5 says yes and 4.9 no, and minute 450 has come at minute 450. With a slash, a
    /// sibling is found by the end of its name: /nd finds Hand, /Ha does not.
    /// </summary>
    [Theory]
    [InlineData("HasKeywordNode, key N", "yes")]
    [InlineData("HasKeywordNode, key P", "no")]
    [InlineData("HasKeyValueNode, key N, value 7", "yes")]
    [InlineData("HasKeyValueNode, key N, value 07", "no")]
    [InlineData("CompareKeyValueNode, key N, value $P$, opp Greater", "yes")]
    [InlineData("CompareKeyValueNode, key N, value $P$, opp LessEqual", "no")]
    [InlineData("CompareKeyValueNode, key None, opp 0", "yes")]
    [InlineData("CompareKeyValueNode, objectName Player, key P, value 3", "yes")]
    [InlineData("CompareKeyValueNode, objectName Nobody, key P, value 3", "no")]
    [InlineData("CompareDigitValueNode, key N, value 7", "yes")]
    [InlineData("CompareDigitValueNode, key N, value 7, digit 4", "no")]
    [InlineData("HasRandomDiceNode, dice 100", "yes")]
    [InlineData("HasRandomDiceNode", "no")]
    [InlineData("DiceNode, max 1, value 1", "yes")]
    [InlineData("PlayerGameDifficultNode, difficult Normal", "yes")]
    [InlineData("IsActiveLanguageNode, lang EN", "yes")]
    [InlineData("IsInventoryOpenNode", "no")]
    [InlineData("ObjectCheckNode, objectName Player", "yes")]
    [InlineData("ObjectCheckNode, objectName Player, relativeName Hat", "no")]
    [InlineData("ObjectHasSiblingNode, siblingName Hand", "yes")]
    [InlineData("ObjectHasSiblingNode, siblingName /nd", "yes")]
    [InlineData("ObjectHasSiblingNode, siblingName /Ha", "no")]
    [InlineData("PointInsideCircleNode, point1 Owner, point2 Player, radius 5", "yes")]
    [InlineData("PointInsideCircleNode, point1 Owner, point2 Player, radius 4.9", "no")]
    [InlineData("TimeDatePeriodNode, timeStart 6, modeStart Hour, timeLen 2, modeLen Hour", "yes")]
    [InlineData("TimeDatePeriodNode, timeStart 8, modeStart Hour, timeLen 2, modeLen Hour", "no")]
    [InlineData("TimeDatePeriodNode, timeStart 6, modeStart Hour, timeLen 2, modeLen Hour, offsetValue Later", "")]
    [InlineData("CompareTimeDateNode, timeStart 7, modeStart Hour", "yes")]
    [InlineData("CompareTimeDateNode, timeStart 7, modeStart Hour, offsetValue Later", "no")]
    [InlineData("CompareTimeDateNode, timeStart 7, modeStart Hour, offsetValue Later, fixBadOffset true", "yes")]
    [InlineData("HasTimeDateComeNode, time 450, mode Minute", "yes")]
    [InlineData("IsDayNumberNode, day Sun", "yes")]
    [InlineData("IsDayNumberNode, day Mon", "no")]
    public void A_question_is_answered(string question, string answer)
    {
        Prepare();
        // Splits at the first comma alone: the children yes and no go right behind the class name,
        // and the fields stay as they are.
        var parts = question.Split(',', 2);
        script.Play($"ask: {parts[0]} yes no{(parts.Length > 1 ? "," + parts[1] : "")}; yes: Note, text yes; no: Note, text no");
        Assert.Equal(answer.Length == 0 ? [] : [answer], ScriptWorld.Steps);
        Assert.Empty(script.Errors);
    }

    /// <summary>
    /// The step leads to a Note that writes out the key, so the result shows the value each time
    /// the step went on: MathForEachNode with 3 gives "0 1 2". Sums wrap around like int: 7 +
    /// 2147483647 becomes -2147483642. Dividing by 0 gives 0.
    /// </summary>
    [Theory]
    [InlineData("AddKeywordNode, key X", "1")]
    [InlineData("RemoveKeywordNode, key N", "3")]
    [InlineData("AddKeyValueNode, key X, value <$N$ $P$>", "<7 3>")]
    [InlineData("AddKeyTextNode, key X, text Plain", "Plain")]
    [InlineData("AddKeyItemCountNode, key X", "0")]
    [InlineData("MathKeyValueNode, key N, value 5, opp Sub", "2")]
    [InlineData("MathKeyValueNode, key N, value 0, opp Div", "0")]
    [InlineData("MathKeyValueNode, key N, value 2147483647", "-2147483642")]
    [InlineData("OppKeyValueNode, key N", "")]
    [InlineData("FormatKeyValueNode, key N, value {1}-{0}", "7-N")]
    [InlineData("MathForEachNode, key X, value $P$", "0 1 2")]
    [InlineData("MathForEachNode, key X, value 0", null)]
    public void Something_is_remembered(string step, string? remembered)
    {
        Prepare();
        var key = step.Contains("key X", StringComparison.Ordinal) ? "X" : "N";
        // Once the owner's N is gone, $N$ finds the player's 3; a 7 would mean that it is still
        // there.
        if (step.StartsWith("Remove", StringComparison.Ordinal))
            script.Player.Character.AddKeyValue("N", "3");
        var parts = step.Split(',', 2);
        script.Play($"do: {parts[0]} tell,{parts[1]}; tell: Note, text ${key}$");
        // Tells two kinds of nothing apart: null when the Note never ran, as in a loop over 0, and
        // empty text when it ran but the value was empty.
        Assert.Equal(remembered, ScriptWorld.Steps.Count == 0 ? null : string.Join(" ", ScriptWorld.Steps));
    }

    /// <summary>
    /// UniqueNode lets the first play through and holds back the second, as SUNG is remembered by
    /// then. The other script is found by folder, the name Owner and the relative name Song, and
    /// its "la" comes before "end".
    /// </summary>
    [Fact]
    public void A_script_passes_once_and_plays_another_one()
    {
        script.World.Test.Write("Scripts/Owner.Song.json", ScriptWorld.Text("a: Note, text la"));
        const string Once = "once: UniqueNode sing, key SUNG; sing: PlayStateNode end, script Scripts/, relativeName Song; end: Note, text end";
        script.Play(Once);
        script.Play(Once);
        Assert.Equal(["la", "end"], ScriptWorld.Steps);
    }

    /// <summary>
    /// One second lasts about 60 frames here: nothing at 58, done by 62. The 100 frames at scale 0
    /// must not count, or the step would end too early.
    /// </summary>
    [Fact]
    public void A_wait_ends_on_time_and_stands_still_with_the_game()
    {
        script.Play("wait: WaitNode end, waitTime 1; end: Note, text end");
        Time.Scale = 0;
        script.Run(100);
        Time.Scale = 1;
        script.Run(58);
        Assert.Empty(ScriptWorld.Steps);
        script.Run(4);
        Assert.Equal(["end"], ScriptWorld.Steps);
    }

    void Prepare()
    {
        script.Owner.Character.AddKeyValue("N", "7");
        script.Owner.Character.AddKeyValue("Later", "100000000");
        script.Player.Character.AddKeyValue("P", "3");
        _ = new SceneObject("Hand", script.Owner.SceneObject);
        script.Player.Position = script.Owner.Position + new System.Numerics.Vector3(3, 4, 0);
        Game.World.worldTime.SetStartWorldTime(WorldTime.ToTime(450, WorldTime.TimeMode.Minute));
    }
}
