/*
 * Follows texts from the localization tables into labels, through the LocText and LocalizedText
 * components of a template. Sources are written and Setup is called before the template is
 * instantiated, since the components look up their keys in the loaded table.
 */
using Xunit;
using Zelk.Engine;
using Zelk.Engine.Tests;

namespace Zelk.Tests;

public sealed class LocalizedLabelTests : IDisposable
{
    readonly TestApp test = new();

    public void Dispose()
    {
        Localization.Setup("none", true);
        test.Dispose();
    }

    [Fact]
    public void Labels_fill_in_keys_values_and_replacements()
    {
        test.Write("Texts/en/strings/quest.json", """{"two":{"name":"FIND {0} <b>WATER</b> FOR WHOM"}}""");
        Localization.Setup("en", true);
        test.Write("Label.template", """
            { "name": "Quest", "Label": {}, "LocText": { "text": "#.", "key": "quest.{0}.name", "modification": "Capitalize" },
              "children": [ { "name": "Plain", "Label": {}, "LocalizedText": { "locText": "quest.two.name" } } ] }
            """);
        var quest = test.App.Assets.Load<Template>("Label")!.Instantiate();
        Assert.Empty(test.Problems);
        var text = quest.Get<LocText>()!;
        // While {0} in the key is unfilled no entry matches, so the key itself is shown, already
        // capitalized.
        Assert.Equal("Quest.{0}.name", text.GetText());
        // Fills the key, giving "quest.two.name"; the {0} inside the found text is separate and
        // waits for SetTextValues.
        text.SetKeyValues("two");
        Assert.Equal("Find {0} <b>water</b> for whom", text.GetText());
        text.AddReplace("WHOM", "ANNA");
        // A second replacement for the same word takes the place of the first. Capitalize then
        // works on the result, so "THE DAM" ends in lower case.
        text.AddReplace("WHOM", "THE DAM");
        text.SetTextValues(3);
        Assert.Equal("Find 3 <b>water</b> for the dam", quest.Get<Label>()!.Text);
        test.App.RunFrames(1);
        Assert.Equal("FIND {0} <b>WATER</b> FOR WHOM", quest.Children[0].Get<Label>()!.Text);
        // This source lacks "two", so the English text is used. Under Chinese the bold tags are
        // stripped and Bold is switched off, even after being set by hand.
        test.Write("Texts/zh/strings/quest.json", """{"one":"不"}""");
        Localization.Setup("zh", true);
        quest.Children[0].Get<Label>()!.Bold = true;
        quest.Children[0].Get<LocalizedText>()!.UpdateText();
        Assert.Equal(("FIND {0} WATER FOR WHOM", false), (quest.Children[0].Get<Label>()!.Text, quest.Children[0].Get<Label>()!.Bold));
    }

    /// <summary>
    /// The prefix of the key tells the group: stats, skills or params. A value outside these groups
    /// gets its bare name in lower case.
    /// </summary>
    [Theory]
    [InlineData(Modifier.ModifyType.Strength, "stats.strength")]
    [InlineData(Modifier.ModifyType.Outdoorsman, "skills.outdoorsman")]
    [InlineData(Modifier.ModifyType.FireResistance, "params.fireresistance")]
    [InlineData(Modifier.ModifyType.NoName, "noname")]
    public void Quantities_have_keys(Modifier.ModifyType type, string key) => Assert.Equal(key, LocalizationBindings.GetModifierKey(type));
}
