/*
 * Shows a menu that slides in while game time stands still, beside a dial that makes this time
 * visible. Build lays out both and calls Open, which stops time and moves the menu in. The last
 * button calls Close, which moves it out and only then lets time go on. Time.Scale is shared by
 * the whole game, so Build begins by setting it to 1.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>The game stands still while its menu slides in; the last button lets both go on.</summary>
public sealed class PauseScene : GalleryScene
{
    RectNode menu = null!;
    Dial clock = null!;
    Button back = null!;

    public override void Build()
    {
        Time.Scale = 1;
        var page = new Page();
        clock = Page.Put("Clock", page.Root, 560, 280, 160, 160).Add<Dial>();
        clock.SceneObject.Add<Runner>().Clock = clock;
        page.Text("The needle runs in game time.", 440, 460, 400, 24, Anchor.Center);

        var panel = Page.Put("Menu", page.Root, 0, 0, 260, 290);
        panel.Add<Frame>().Screws = true;
        menu = panel.Get<RectNode>()!;
        menu.At = Anchor.Left;
        // The distance is greater than the panel's width of 260, which keeps it out of sight at
        // first.
        menu.AnchoredPosition = new Vector2(-320, 0);
        var list = Page.Put("List", panel, 30, 30, 200, 230);
        list.Add<Column>().Spacing = 10;
        string[] entries = ["Save", "Load", "Settings", "Back to the game"];
        foreach (var entry in entries)
        {
            var made = page.Widget("Button", 0, 0, under: list);
            made.Find("Label")!.Get<Label>()!.Text = entry;
            // Overwritten on each pass, so after the loop it holds the last entry, the one that
            // closes the menu.
            back = made.Get<Button>()!;
        }
        back.OnClick.Add(Close);
        Open();
    }

    public override void Check()
    {
        var stood = clock.Value;
        App.Current.RunFrames(20);
        // The menu has arrived although time is stopped, so its movement must not depend on the
        // time scale, while the dial must.
        Assert.Equal(40, menu.AnchoredPosition.X, 0.5f);
        Assert.Equal(stood, clock.Value);
        Page.Play().Click(Page.Middle(back.SceneObject)).Run();
        App.Current.RunFrames(30);
        Assert.Equal(-320, menu.AnchoredPosition.X, 0.5f);
        Assert.True(clock.Value > stood);
    }

    void Open()
    {
        Time.Scale = 0;
        menu.AnchoredTo(new Vector2(40, 0), 0.2f);
    }

    /// <summary>
    /// Time starts again when the movement has ended, not when the button is clicked.
    /// </summary>
    void Close() => menu.AnchoredTo(new Vector2(-320, 0), 0.2f).Then(() => Time.Scale = 1);

    sealed class Runner : Component
    {
        public Dial Clock { get; set; } = null!;

        /// <summary>
        /// A fifth of a turn per second of game time makes one round in five seconds. The remainder
        /// keeps the value below 1: 0.95 + 0.1 becomes 0.05.
        /// </summary>
        protected override void OnStep() => Clock.Value = (Clock.Value + (Time.Delta * 0.2f)) % 1;
    }
}
