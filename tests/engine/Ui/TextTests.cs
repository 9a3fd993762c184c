/*
 * Checks rich text from tags to pages. The first tests read a string with RichText and look at its
 * characters and their styles, and the others measure labels that Make creates without a canvas,
 * since widths and heights are worked out when asked for.
 */
using System.Numerics;
using Xunit;

namespace Zelk.Engine.Tests;

public sealed class TextTests : IDisposable
{
    readonly TestApp test = new();

    public void Dispose() => test.Dispose();

    [Theory]
    [InlineData("<b>a</b><i>b</i>", "ab")]
    [InlineData("<size=20>a<color=#ff0000>b</color></size>c", "abc")]
    [InlineData("<color=#FF000080>a</color><color=red>b</color><color=green>c</color><color=black>d</color>", "abcd")]
    [InlineData("a</b>b</color>", "ab")]
    [InlineData("<u>a</u> <color=pink>b <3 <- x>y <>", "<u>a</u> <color=pink>b <3 <- x>y <>")]
    [InlineData("a\r\nb", "a\nb")]
    [InlineData("<b", "<b")]
    public void Known_tags_vanish_and_all_else_stays_as_typed(string text, string shown)
    {
        var rich = new RichText();
        rich.Read(text, new TextStyle(16, false, false), rich: true);
        // Code is a whole code point, which may need two chars, so a plain cast would not do.
        Assert.Equal(shown, string.Concat(rich.Characters.Select(x => char.ConvertFromUtf32(x.Code))));
    }

    [Fact]
    public void Tags_nest()
    {
        var rich = new RichText();
        // The tags close in another order than they open. A closing tag ends only its own kind:
        // after </color>, the 4 is still bold and 30 high.
        rich.Read("0<b>1<color=#ff0000>2<size=30>3</color>4</b>5</size>6", new TextStyle(16, false, false), rich: true);
        var red = new Color(1, 0, 0);
        Assert.Equal(
            [
                new(16, false, false), new(16, true, false), new(16, true, false, red), new(30, true, false, red),
                new(30, true, false), new(30, false, false), new(16, false, false),
            ],
            rich.Characters.Select(x => rich.Styles[x.Style]));
    }

    [Fact]
    public void Every_script_of_the_game_has_glyphs()
    {
        var label = Make("");
        foreach (var character in "éŻñ Ёжик 你好，世界 • ∞".EnumerateRunes())
            Assert.True(label.CanShow(character), $"'{character}' cannot be shown");
        Assert.True(label.HasCharacter('Ж'));
        // CanShow has just accepted this character, so HasCharacter is the narrower question of
        // the two.
        Assert.False(label.HasCharacter('好'));
        label.Text = "你好你好";
        // Four characters of 16 units each.
        Assert.Equal(64, label.PreferredWidth);
    }

    [Fact]
    public void Digits_are_equally_wide_and_struck_text_takes_no_more_room()
    {
        // Eight of the same digit in a row make even a small difference in width add up.
        Assert.Single(Enumerable.Range(0, 10).Select(x => Make(new string((char)('0' + x), 8)).PreferredWidth).Distinct());
        // U+0336 is a combining stroke laid over the letter before it, so it must add no width.
        Assert.Equal(Make("gone").PreferredWidth, Make("g\u0336o\u0336n\u0336e\u0336").PreferredWidth);
    }

    [Fact]
    public void Pages_fit_their_box_cover_the_text_and_cut_no_tag()
    {
        var line = "Some <b>bold words</b> and <color=#f0a83c>coloured ones</color> in a long memo. ";
        var label = Make(string.Concat(Enumerable.Repeat(line, 30)));
        var box = new Vector2(260, 130);
        var pages = label.Pages(box);
        Assert.True(pages.Count > 3);
        // First and Last are indexes into the text with its tags, and Last is included. The pages
        // must run from the first character to the last.
        Assert.Equal((0, label.Text.Length - 1), (pages[0].First, pages[^1].Last));
        for (var i = 0; i < pages.Count; i++)
        {
            if (i > 0)
                Assert.Equal(pages[i - 1].Last + 1, pages[i].First);
            var text = label.Text[pages[i].First..(pages[i].Last + 1)];
            // A cut inside a tag would leave a "<" without its ">" on one page.
            Assert.Equal(text.Count(x => x == '<'), text.Count(x => x == '>'));
            // The page is set again by itself, wrapped at the same width, to show that it really
            // fits the height.
            var part = Make(text);
            part.Wrap = true;
            part.Rect.Size = box;
            Assert.True(part.PreferredHeight <= box.Y);
        }
    }

    Label Make(string text)
    {
        var label = new SceneObject("Text").Add<Label>();
        label.Text = text;
        return label;
    }
}
