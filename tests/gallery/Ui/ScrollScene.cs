/*
 * Fills three scroll views and moves each in its own way: the log by wheel and bar, the buttons by
 * a drag that starts over them, and the map by a drag in two directions at once. List makes the
 * first two, while Build sets up the map by hand because it needs a fixed size and sideways
 * movement. Vertical positions start at 1 and fall towards 0, so moving on through a list lowers
 * the number.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>Lists that wheel, hand and bars move: a thousand lines, buttons that still click, a map in two directions.</summary>
public sealed class ScrollScene : GalleryScene
{
    ScrollView lines = null!;
    ScrollView buttons = null!;
    ScrollView map = null!;
    Label said = null!;

    public override void Build()
    {
        var page = new Page();
        lines = List(page, "Log", 20, 440);
        for (var i = 0; i < 1024; i++)
            page.Text($"<color=#bdb499>{i + 1:0000}</color> Osip sells <b>{(i % 7) + 1}</b> cartridges", 0, 0, under: lines.Content!.SceneObject);

        buttons = List(page, "Buttons", 480, 300);
        buttons.Content!.SceneObject.Get<Column>()!.Spacing = 6;
        for (var i = 0; i < 40; i++)
        {
            var name = $"Choice {i + 1}";
            var button = page.Widget("Button", 0, 0, under: buttons.Content!.SceneObject);
            button.Name = name;
            button.Find("Label")!.Get<Label>()!.Text = name;
            // Each button keeps its own name, since the variable is declared inside the loop. The
            // label is assigned only after the loop, which works because the field is read at the
            // click.
            button.Get<Button>()!.OnClick.Add(() => said.Text = name);
        }

        var panel = Page.Put("Map", page.Root, 800, 20, 460, 560);
        panel.Add<Frame>();
        var view = page.Widget("ScrollView", 16, 16, 428, 528, panel);
        map = view.Get<ScrollView>()!;
        map.Horizontal = true;
        // The column would line the pictures up and the fit would resize the content; with both
        // off, the pictures keep their places and the box stays 1200 by 1200.
        map.Content!.SceneObject.Get<Column>()!.Enabled = false;
        map.Content.SceneObject.Get<ContentFit>()!.Enabled = false;
        map.Content.Box = new Vector4(0, 0, 1200, 1200);
        // The remainders scatter the icons the same way on every run: the second lands at (1001,
        // 818). The largest place is 1152, and with a size of 40 it still fits into 1200.
        for (var i = 0; i < 40; i++)
            page.Picture("Icons/" + (i % 3 == 0 ? "anomaly" : i % 3 == 1 ? "radiation" : "rest"), i * 7919 % 1153, i * 4271 % 1151, 40, Color.Hex("#ffd38a"), map.Content.SceneObject);
        said = page.Text("Nothing chosen", 20, 640, 700, 30);
        said.FontSize = 20;
    }

    public override void Check()
    {
        App.Current.RunFrames(2);
        var first = Page.Middle(buttons.Content!.SceneObject.Find("Choice 1")!);
        Page.Play().Click(first).Run();
        Assert.Equal("Choice 1", said.Text);

        // Dragging over a button moves the list and clicks nothing; let go in motion, it slides on.
        Page.Play().Drag(first - new Vector2(0, 200), first + new Vector2(0, 40), 4).Run();
        Assert.Equal("Choice 1", said.Text);
        var thrown = buttons.VerticalPosition;
        Assert.True(thrown < 0.9f);
        // No input is given in these frames, so any further movement is the slide after the throw.
        App.Current.RunFrames(30);
        Assert.True(buttons.VerticalPosition < thrown);

        Page.Play().MoveTo(Page.Middle(lines.SceneObject)).Turn(-5).Run();
        // Five notches are little against 1024 lines: between one and three hundredths of the way.
        Assert.InRange(lines.VerticalPosition, 0.97f, 0.99f);
        var bar = lines.VerticalBar!.SceneObject;
        Page.Play().Drag(Page.Middle(bar.Find("Way/Thumb")!), Page.Middle(bar), 10).Run();
        Assert.InRange(lines.VerticalPosition, 0.45f, 0.55f);

        var middle = Page.Middle(map.SceneObject);
        Page.Play().Drag(middle, middle + new Vector2(-150, 100), 20).Run();
        // Pulling left and up uncovers what lies to the right and below. With a view of about 428
        // by 528, that is roughly 150 / 772 = 0.19 across, and 1 - 100 / 672 = 0.85 down.
        Assert.True(map.HorizontalPosition > 0.1f && map.VerticalPosition < 0.95f);
    }

    static ScrollView List(Page page, string name, float x, float width)
    {
        var panel = Page.Put(name, page.Root, x, 20, width, 560);
        panel.Add<Frame>();
        // A margin of 16 on each side: a panel 440 wide holds a view of 408, and 560 of height
        // leaves 528.
        return page.Widget("ScrollView", 16, 16, width - 32, 528, panel).Get<ScrollView>()!;
    }
}
