/*
 * Holds the skill badge at the start of a dialog answer against the check that follows it, once
 * for each language. The test goes through the states of every dialog, finds the text of each
 * answer with Text, and compares its beginning with the skill and value of the HasSkillNode it
 * leads to.
 */
using System.Text.Json;
using Xunit;
using Zelk.Engine.Tests;

namespace Zelk.Content.Tests;

public sealed class BadgeTests
{
    static readonly string texts = Path.Combine(ProjectFolder.Content, "Texts");

    [Theory]
    [InlineData("en")]
    [InlineData("ru")]
    public void Answers_name_the_skill_that_they_take_as_the_sheet_does(string language)
    {
        // Right answers are counted so that the test fails if it finds no badge at all, instead of
        // passing on nothing.
        var (right, wrong) = (0, new List<string>());
        foreach (var file in Directory.GetFiles(Path.Combine(ProjectFolder.Content, "Entities", "Dialog"), "*.json"))
        {
            var states = Read(file).GetProperty("states");
            foreach (var state in states.EnumerateObject())
            {
                if (state.Value.GetProperty("class").GetString() != "DialogAnswerNode" || Text(language, state.Value.GetProperty("text").GetString()!) is not { } text || !text.StartsWith("[s]", StringComparison.Ordinal))
                    continue;
                // An answer with a badge must have such a step among its direct children, or First
                // throws.
                var asked = state.Value.GetProperty("child").EnumerateArray().Select(x => states.GetProperty(x.GetString()!)).First(x => x.GetProperty("class").GetString() == "HasSkillNode");
                var skill = Text(language, "#skills." + asked.GetProperty("skill").GetString()!.ToLowerInvariant());
                if (text.StartsWith($"[s]{skill} {asked.GetProperty("value")}[/s] ", StringComparison.Ordinal))
                    right++;
                else
                    wrong.Add($"{Path.GetFileName(file)}: {text}");
            }
        }
        Assert.Empty(wrong);
        Assert.NotEqual(0, right);
    }

    /// <summary>
    /// The first part of the key names the file and the rest leads down into it: "#skills.aim" is
    /// "aim" in strings/skills.json, and other keys are looked up under texts. Gives null if any
    /// part is missing.
    /// </summary>
    static string? Text(string language, string key)
    {
        var way = key[1..].Split('.');
        var folder = way[0] == "skills" ? "strings" : "texts";
        var at = Read(Path.Combine(texts, language, folder, way[0] + ".json"));
        // Each call of TryGetProperty moves one level deeper through the same variable, and All
        // stops at the first part that isn't there.
        return way[1..].All(x => at.TryGetProperty(x, out at)) ? at.GetString() : null;
    }

    static JsonElement Read(string file) => JsonDocument.Parse(File.ReadAllText(file), new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true }).RootElement;
}
