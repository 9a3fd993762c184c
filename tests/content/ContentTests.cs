using Xunit;
using Zelk.Check;
using Zelk.Engine.Tests;

namespace Zelk.Content.Tests;

public sealed class ContentTests
{
    [Fact]
    public void Every_authored_file_can_be_used()
    {
        var problems = ContentCheck.Run(ProjectFolder.Content);
        Assert.True(problems.Count == 0, "\n" + string.Join("\n", problems));
    }

    [Theory]
    [InlineData("""{ "class": "LogNode", "text": "Well", "child": ["a"] }""", "")]
    [InlineData("""{ "class": "LogNode", "txt": "Well" }""", "has no 'txt'")]
    [InlineData("""{ "class": "LogNode", "text": "#no.such.text" }""", "no text")]
    [InlineData("""{ "class": "LogNote" }""", "no kind of step")]
    [InlineData("""{ "class": "Item" }""", "no kind of step")]
    [InlineData("""{ "class": "DummyNode", "child": ["a", "c"] }""", "no state 'c'")]
    [InlineData("""{ "class": "CompareKeyValueNode", "opp": "Over" }""", "Over")]
    [InlineData("""{ "class": "AddKeyItemCountNode", "item": { "class": "Item", "proto": "Moon" } }""", "no Item called 'Moon'")]
    [InlineData("""{ "class": "PlayStateNode", "script": "Entities/Behavior/Moon" }""", "no script")]
    [InlineData("""{ "class": "DummyNode" }, "b": { "class": "DummyNode" }""", "nothing leads here")]
    public void A_wrong_step_of_a_script_is_named(string step, string message)
    {
        var folder = Directory.CreateTempSubdirectory("vessaro-content");
        try
        {
            File.WriteAllText(Path.Combine(folder.FullName, "Talk.json"), "{\n\"entry\": \"a\", \"states\": {\n\"a\": " + step + " } }");
            var found = ContentCheck.Run(folder.FullName);
            if (message.Length == 0)
                Assert.Empty(found);
            else
                Assert.Matches(@"^Talk\.json\(3\): field '[ab]': .*" + message, Assert.Single(found).ToString());
        }
        finally
        {
            folder.Delete(true);
        }
    }

    [Fact]
    public void A_damaged_file_is_named_with_line_and_field()
    {
        var folder = Directory.CreateTempSubdirectory("vessaro-content");
        try
        {
            File.WriteAllText(Path.Combine(folder.FullName, "Lamp.template"), "{\n  \"Light\": { \"intensity\": \"bright\" }\n}");
            File.WriteAllText(Path.Combine(folder.FullName, "Broken.ogg"), "no sound");
            File.WriteAllText(Path.Combine(folder.FullName, "list.json"), "{ \"a\": }");
            var found = ContentCheck.Run(folder.FullName).Select(x => x.ToString()).Order(StringComparer.Ordinal).ToArray();
            Assert.Equal(3, found.Length);
            Assert.StartsWith("Broken.ogg(1)", found[0]);
            Assert.StartsWith("Lamp.template(2): field 'intensity'", found[1]);
            Assert.StartsWith("list.json(1)", found[2]);
        }
        finally
        {
            folder.Delete(true);
        }
    }
}
