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
