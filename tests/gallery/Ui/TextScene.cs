/*
 * Lays out one page of text samples: three scripts side by side, nine alignments in a grid, a
 * panel of odd markup, and a long text cut into pages. Build places it all by fixed coordinates
 * and checks nothing itself. The paged part measures with a label that is never shown, then copies
 * slices of its text into visible ones.
 */
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>Tags, wrapping, alignment and three scripts.</summary>
public sealed class TextScene : GalleryScene
{
    const string Latin = "The <b>pump</b> at the end of the street still runs. <i>Nobody</i> drinks from it: the <color=#dcea6c>counter</color> clicks at <size=22><b>31</b></size>, and Osip's <color=red>last dog</color> went <color=green>green</color>. Éloïse, Łucja and Jürgen know a <i>better</i> well.";
    const string Cyrillic = "Насос в конце улицы ещё работает. <b>Никто</b> из него не пьёт: <color=#dcea6c>счётчик</color> щёлкает на отметке <size=22><b>31</b></size>, а <color=red>последняя собака</color> Осипа <i>позеленела</i>.";
    const string Chinese = "街道尽头的水泵还在运转。<b>没有人</b>喝那里的水：<color=#dcea6c>计数器</color>停在<size=22><b>31</b></size>，奥西普的<color=red>最后一条狗</color>也变绿了。";

    public override void Build()
    {
        var page = new Page();
        (string Name, string Text)[] columns = [("Latin", Latin), ("Cyrillic", Cyrillic), ("Chinese", Chinese)];
        for (var i = 0; i < columns.Length; i++)
        {
            // Panels 400 wide every 420 leave gaps of 20; the third runs from 860 to 1260.
            var panel = Page.Put(columns[i].Name, page.Root, 20 + (i * 420), 20, 400, 210);
            panel.Add<Frame>();
            page.Text(columns[i].Name, 18, 12, 300, 28, Anchor.Left, panel).FontSize = 20;
            var body = page.Text(columns[i].Text, 18, 48, 364, 150, Anchor.TopLeft, panel);
            (body.Wrap, body.LineSpacing) = (true, 1.05f);
        }

        Anchor[] places =
        [
            Anchor.TopLeft, Anchor.Top, Anchor.TopRight, Anchor.Left, Anchor.Center,
            Anchor.Right, Anchor.BottomLeft, Anchor.Bottom, Anchor.BottomRight,
        ];
        for (var i = 0; i < places.Length; i++)
        {
            // The remainder picks the column and the quotient the row: Right, at index 5, lands at
            // x 400, y 320.
            var cell = Page.Put(places[i].ToString(), page.Root, 20 + (i % 3 * 190), 250 + (i / 3 * 70), 180, 60);
            cell.Add<Frame>().Style = "Cell";
            page.Text($"{places[i]}", 8, 4, 164, 52, places[i], cell);
        }

        var side = Page.Put("Others", page.Root, 600, 250, 660, 200);
        side.Add<Frame>();
        string[] lines =
        [
            "• infinite ammunition: ∞ • \"quoted\" – and – dashed…",
            "Struck through: Bring m̶e̶d̶i̶c̶i̶n̶e̶ to the camp".Replace("m̶", "m\u0336", StringComparison.Ordinal),
            "Not a tag: 3 < 5, <u>underlined</u>, <color=pink>pink</color>",
            "Numbers of one width: <b>1111</b> | <b>8888</b> | 1111 | 8888",
            "Stray </b>closing</color> tags vanish; <b>open ones last",
            "<size=12>12</size> <size=16>16</size> <size=20>20</size> <size=24>24</size> <size=32>32</size> on one line",
        ];
        for (var i = 0; i < lines.Length; i++)
            page.Text(lines[i], 16, 10 + (i * 27), 620, 26, Anchor.Left, side);

        var memo = Page.Put("Memo", page.Root, 20, 470, 1240, 230);
        memo.Add<Frame>().Screws = true;
        // Serves for measuring alone, so it is switched off before anything is drawn from it.
        var source = page.Text(string.Concat(Enumerable.Repeat(Latin + " ", 6)), 0, 0, 380, 190);
        source.Enabled = false;
        // The size has to match that of the labels below, or a page would not fill its label as
        // measured.
        var pages = source.Pages(new(380, 170));
        // Takes three pages for granted; with fewer, the index would throw. The footer shows the
        // full count, which may be higher.
        for (var i = 0; i < 3; i++)
        {
            // Last is inclusive while the end of a range is not, hence the one added: First 0 and
            // Last 99 give 100 characters. The positions count in the text of the source label, so
            // the slice is taken from there.
            var text = page.Text(source.Text[pages[i].First..(pages[i].Last + 1)], 20 + (i * 410), 14, 380, 170, Anchor.TopLeft, memo);
            text.Wrap = true;
            page.Text($"{i + 1}/{pages.Count}", 20 + (i * 410), 198, 380, 22, Anchor.Center, memo);
        }
    }
}
