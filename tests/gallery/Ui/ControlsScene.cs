/*
 * Lays out one panel with tabs, a toggle, a slider, a list, a text field and a button, and works
 * them with the pointer and the keys. Their events go to Say, which writes them into one label
 * below the panel. Check reads that label after an action, so it sees the last message only, and
 * looks at frames and values where the label doesn't tell enough.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>Controls to try out; each says below what it was told.</summary>
public sealed class ControlsScene : GalleryScene
{
    readonly List<SceneObject> tabs = [];
    SceneObject button = null!;
    SceneObject toggle = null!;
    SceneObject slider = null!;
    SceneObject choice = null!;
    SceneObject field = null!;
    Label said = null!;

    public override void Build()
    {
        var page = new Page();
        var panel = Page.Put("Controls", page.Root, 340, 120, 600, 400);
        (panel.Add<Frame>().Screws, panel.Get<Frame>()!.Cut) = (true, 16);
        page.Text("<b>Settings</b>", 24, 16, 300, 30, Anchor.Left, panel).FontSize = 20;
        Page.Put("Line", panel, 24, 50, 552, 1).Add<Frame>().Style = "Line";

        var group = panel.Add<ToggleGroup>();
        foreach (var (name, sign) in new[] { ("Gear", "bag"), ("Map", "map"), ("Rest", "rest") })
        {
            // The tabs made so far set the place: 24, 148, 272.
            var tab = page.Widget("Tab", 24 + (tabs.Count * 124), 66, under: panel);
            tab.Find("Label")!.Get<Label>()!.Text = name;
            tab.Find("Sign")!.Get<Picture>()!.Sprite = App.Current.Assets.Load<Sprite>("UI/Icons/" + sign);
            tab.Get<Toggle>()!.Group = group;
            tab.Get<Toggle>()!.OnChanged.Add(on => Say($"{name} {(on ? "opens" : "closes")}"));
            tabs.Add(tab);
        }
        // Silent, because the label isn't made yet: an event now would reach Say while said is
        // still null.
        tabs[0].Get<Toggle>()!.SetSilently(true);

        page.Text("Subtitles", 24, 128, 150, 28, under: panel);
        toggle = page.Widget("Toggle", 200, 128, under: panel);
        toggle.Get<Toggle>()!.OnChanged.Add(on => Say(on ? "Subtitles on" : "Subtitles off"));
        page.Text("Music", 24, 172, 150, 28, under: panel);
        slider = page.Widget("Slider", 200, 172, 300, under: panel);
        slider.Get<Slider>()!.OnChanged.Add(x => Say($"Music at {x:P0}"));
        page.Text("Difficulty", 24, 216, 150, 38, under: panel);
        choice = page.Widget("DropDown", 200, 216, 160, under: panel);
        choice.Get<DropDown>()!.Options = ["Easy", "Normal", "Hard"];
        choice.Get<DropDown>()!.RefreshCaption();
        choice.Get<DropDown>()!.OnChanged.Add(x => Say($"Difficulty {x}"));
        page.Text("Name", 24, 268, 150, 38, under: panel);
        field = page.Widget("InputField", 200, 268, 240, under: panel);
        field.GetInChildren<InputField>()!.Hint!.Text = "Type a name";
        field.Get<InputField>()!.OnEnd.Add(x => Say($"Called {x}"));
        button = page.Widget("Button", 460, 340, under: panel);
        button.Find("Label")!.Get<Label>()!.Text = "Done";
        button.Get<Button>()!.OnClick.Add(() => Say("Done"));
        // The handlers above read the field when they run, so it may be made after them.
        said = page.Text("", 340, 540, 600, 30, Anchor.Center);
    }

    public override void Check()
    {
        App.Current.RunFrames(2);
        Page.Play().Click(Page.Middle(button)).Run();
        Assert.Equal("Done", said.Text);
        // The pointer still rests on the button after the click.
        Assert.Equal(FrameState.Highlighted, button.Get<Frame>()!.Look);
        Page.Play().Press(KeyCode.MouseLeft).Run();
        Assert.Equal(FrameState.Pressed, button.Get<Frame>()!.Look);
        Page.Play().Release(KeyCode.MouseLeft).Click(Page.Middle(toggle)).Run();
        Assert.Equal("Subtitles on", said.Text);

        Page.Play().Click(Page.Middle(tabs[1])).Run();
        // Only the last message stays, so if Gear says that it closes, it must do so before Map
        // opens.
        Assert.Equal("Map opens", said.Text);
        Assert.Equal(FrameState.Normal, tabs[0].Get<Frame>()!.Look);
        Assert.Equal(FrameState.Selected, tabs[1].Get<Frame>()!.Look);

        // The handle starts at the left end, so the middle of the slider is half.
        var left = Page.Middle(slider.Find("Way/Handle")!);
        Page.Play().Drag(left, Page.Middle(slider)).Run();
        Assert.Equal(0.5f, slider.Get<Slider>()!.Value, 0.01f);

        Page.Play().Click(Page.Middle(choice)).Run();
        Page.Play().Click(Page.Middle(choice.Find($"{DropDown.ListName}/View/Content/Hard")!)).Run();
        // Options are told by their index from 0, and Hard is the third.
        Assert.Equal("Difficulty 2", said.Text);
        var sizes = choice.Get<DropDown>()!;
        sizes.Options = [.. Enumerable.Range(0, 40).Select(x => $"{x * 100}")];
        // Entry 20 reads 2000; a list that opens at its top might not show it.
        sizes.Value = 20;
        Page.Play().Click(Page.Middle(choice)).Run();
        var list = choice.Find(DropDown.ListName)!.Get<RectNode>()!;
        var corners = new Vector3[4];
        list.GetCorners(corners);
        // Corners 0 and 1 are the lower and upper left ones; their heights show whether the list
        // fits the screen.
        Assert.True(corners[0].Y >= 0 && corners[1].Y <= App.Current.Host.ScreenSize.Y);
        var chosen = Page.Middle(list.SceneObject.Find("View/Content/2000")!);
        Assert.True(list.ContainsScreenPoint(chosen));
        Page.Play().Click(chosen).Run();
        Assert.False(sizes.IsOpen);
        // Letters beyond the Latin ones have to come through too; Return ends the typing and
        // raises OnEnd.
        Page.Play().Click(Page.Middle(field)).Type("Mara Жук").Tap(KeyCode.Return).Run();
        Assert.Equal("Called Mara Жук", said.Text);
    }

    void Say(string text) => said.Text = text;
}
