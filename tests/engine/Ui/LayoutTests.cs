/*
 * Checks where the layout puts things and how large it makes them, mostly on templates written as
 * JSON in the test. After Instantiate, a layout is brought up to date either at once by
 * RebuildLayout or by running a frame, and several tests use both on purpose. Near compares places
 * with a small tolerance, and Offset turns a place on the screen into one relative to the list.
 * Templates count y downwards from the upper left corner while world positions count it upwards,
 * hence the minus signs in what is expected.
 */
using System.Numerics;
using Xunit;

namespace Zelk.Engine.Tests;

public sealed class LayoutTests : IDisposable
{
    readonly TestApp test = new();

    public void Dispose() => test.Dispose();

    [Fact]
    public void On_an_overlay_canvas_a_world_position_is_a_screen_pixel()
    {
        test.Host.Resize(1920, 1080);
        var window = test.Template("""
            { "name": "Hud", "Canvas": { "referenceSize": [1280, 720] }, "children": [
              { "name": "Panel", "RectNode": { "box": [100, 50, 200, 80] }, "children": [
                { "name": "Corner", "RectNode": { "at": "TopRight", "size": [10, 10] } } ] } ] }
            """).Instantiate();
        Assert.Empty(test.Problems);
        var panel = window.Find("Panel")!;
        // 1.5 pixels a unit; the panel's pivot is its upper left corner.
        Near(new(150, 1080 - 75, 0), panel.Position);
        // The panel's right edge is at 100 + 200 = 300 units, which is 450 pixels.
        Near(new(450, 1080 - 75, 0), panel.Find("Corner")!.Position);
        panel.Position = new Vector3(600, 300, 0);
        // Writing a world position moves the children too: 600 + 200 · 1.5 = 900.
        Near(new(900, 300, 0), panel.Find("Corner")!.Position);
        var corners = new Vector3[4];
        panel.Get<RectNode>()!.GetCorners(corners);
        // Corner 0 is the lower left one, 80 · 1.5 = 120 pixels below the top at 300, and corner 2
        // is the upper right one.
        Near(new(600, 180, 0), corners[0]);
        Near(new(900, 300, 0), corners[2]);
        Assert.True(panel.Get<RectNode>()!.ContainsScreenPoint(new(899, 181)));
        Assert.False(panel.Get<RectNode>()!.ContainsScreenPoint(new(901, 181)));

        test.Host.Resize(1280, 720);
        test.App.RunFrames(1);
        Assert.Equal(1, window.Get<Canvas>()!.Scale);
        // The panel keeps its place in units, not in pixels. It was 600 / 1.5 = 400 from the left
        // and (1080 - 300) / 1.5 = 520 from the top, and 720 - 520 is 200.
        Near(new(400, 200, 0), panel.Position);
    }

    [Fact]
    public void What_flows_begins_new_lines()
    {
        var list = test.Template("""
            { "name": "Hud", "Canvas": {}, "children": [
              { "name": "List", "RectNode": { "box": [0, 0, 100, 0] }, "Flow": { "padding": [5, 5, 5, 5], "spacing": [10, 4] }, "ContentFit": {}, "children": [
                { "name": "A", "LayoutItem": { "width": 40, "height": 20 } },
                { "name": "B", "LayoutItem": { "width": 40, "height": 30 } },
                { "name": "C", "LayoutItem": { "width": 40, "height": 20 } },
                { "name": "Long", "LayoutItem": { "flexWidth": 1, "height": 50 } },
                { "name": "D", "LayoutItem": { "width": 40, "height": 20 } } ] } ] }
            """).Instantiate().Find("List")!.Get<RectNode>()!;
        Assert.Empty(test.Problems);
        // Lays the list out now, so no frame has to run before sizes are read.
        list.RebuildLayout();
        // The padding leaves 90 units a line. A and B fill that exactly with 40 + 10 + 40, so C
        // begins a new line, Long takes one for itself and D follows. A line is as high as its
        // highest item, 30 for the first, and the 10 in front is the padding above and below.
        Assert.Equal(new Vector2(100, 10 + 30 + 4 + 20 + 4 + 50 + 4 + 20), list.Size);
        // The y values add up the lines before: C at 5 + 30 + 4 = 39, Long at 39 + 20 + 4 = 63, D
        // at 63 + 50 + 4 = 117.
        foreach (var (name, x, y) in new[] { ("A", 5, 5), ("B", 55, 5), ("C", 5, 39), ("Long", 5, 63), ("D", 5, 117) })
            Near(new(x, -y, 0), Offset(list, name, new Vector2(0, 1)));
        // An item with a flexible width takes the whole inner width, 100 less twice 5.
        Assert.Equal(90, list.SceneObject.Find("Long")!.Get<RectNode>()!.Size.X);
    }

    [Fact]
    public void Sizes_and_places_are_right_in_the_call_that_asks_for_them()
    {
        var window = test.Template("""
            { "name": "Hud", "Canvas": {}, "children": [
              { "name": "List", "RectNode": { "box": [0, 0, 200, 0] }, "Column": { "padding": [10, 5, 10, 5], "spacing": 4 }, "ContentFit": {}, "children": [
                { "name": "Text", "Label": { "text": "A text that is much too long for one line of this list.", "wrap": true } },
                { "name": "Free", "LayoutItem": { "ignore": true }, "RectNode": { "size": [500, 500] } },
                { "name": "Row", "Row": {}, "children": [
                  { "name": "A", "LayoutItem": { "width": 30, "height": 20 } },
                  { "name": "B", "LayoutItem": { "flexWidth": 1, "height": 40 } } ] } ] } ] }
            """).Instantiate();
        Assert.Empty(test.Problems);
        var list = window.Find("List")!.Get<RectNode>()!;
        var label = list.SceneObject.Find("Text")!.Get<Label>()!;
        list.RebuildLayout();
        Assert.True(label.LineCount > 1);
        // The row is as high as B, 40, then come one gap of 4 and twice 5 of padding. "Free" is
        // ignored by the column, or its 500 units would show here.
        Assert.Equal(label.PreferredHeight + 40 + 4 + 10, list.Size.Y);
        // B takes what A leaves of the inner width: 200 - 20 - 30 = 150.
        Assert.Equal(new Vector2(150, 40), list.SceneObject.Find("Row/B")!.Get<RectNode>()!.Size);
        Near(new(40, -(5 + label.PreferredHeight + 4), 0), Offset(list, "Row/B", new Vector2(0, 1)));

        var before = list.Size.Y;
        label.Text = "Short";
        // The label measures its new text when asked, before any frame has run. The list around it
        // is only checked after the next frame.
        Assert.True(label.PreferredWidth is > 30 and < 60);
        test.App.RunFrames(1);
        Assert.True(list.Size.Y < before);
    }

    [Fact]
    public void Grids_follow_their_cell_size_and_width()
    {
        var window = test.Template("""
            { "name": "Hud", "Canvas": {}, "children": [
              { "name": "Grid", "RectNode": { "box": [0, 0, 230, 0] }, "Grid": { "cell": [72, 72], "spacing": [4, 4] }, "ContentFit": {}, "children": [
                { "name": "1", "RectNode": {} }, { "name": "2", "RectNode": {} }, { "name": "3", "RectNode": {} }, { "name": "4", "RectNode": {} } ] } ] }
            """).Instantiate();
        test.App.RunFrames(1);
        var grid = window.Find("Grid")!.Get<RectNode>()!;
        // Three cells fit into 230, as 3 · 72 + 2 · 4 = 224, so four children make two rows of 72
        // with a gap of 4.
        Assert.Equal(148, grid.Size.Y);
        grid.SceneObject.Get<Grid>()!.Cell = new Vector2(50, 30);
        grid.RebuildLayout();
        // Four of the smaller cells need 4 · 50 + 3 · 4 = 212, so one row is enough.
        Assert.Equal(30, grid.Size.Y);
        grid.SceneObject.Find("1")!.Active = false;
        grid.SetWidth(110);
        test.App.RunFrames(1);
        // In 110 units there is room for two cells, 104 wide, and the three active children make
        // two rows: 30 + 4 + 30 = 64.
        Assert.Equal(64, grid.Size.Y);
    }

    [Fact]
    public void Nothing_is_measured_or_laid_out_again_until_something_changes()
    {
        var root = new SceneObject("Hud");
        root.Add<Canvas>();
        var column = new SceneObject("List", root);
        column.Add<Column>();
        column.Add<ContentFit>();
        var labels = Enumerable.Range(0, 50).Select(i => new SceneObject("Line", column).Add<Label>()).ToList();
        var ui = test.App.Get<UiSystem>();
        Write("old");
        test.App.RunFrames(2);
        // The counters are read after two frames, when the first layout is done, so later
        // differences come from the second and third Write alone.
        var (texts, layouts) = (ui.TextsLaid, ui.LayoutsRun);
        // Setting the same values again must mark nothing as changed, or both counters would rise.
        Write("old");
        test.App.RunFrames(1);
        Assert.Equal((texts, layouts), (ui.TextsLaid, ui.LayoutsRun));
        Write("new");
        test.App.RunFrames(1);
        // All fifty texts are laid anew, but their changes are gathered into a single run of the
        // column's layout.
        Assert.Equal((texts + 50, layouts + 1), (ui.TextsLaid, ui.LayoutsRun));

        void Write(string text)
        {
            foreach (var label in labels)
            {
                label.Text = text;
                label.Color = Color.White;
                label.FontSize = 16;
                label.Rect.SetHeight(22);
            }
        }
    }

    /// <summary>
    /// Takes corner 1, the upper left, and subtracts the list's position, which is its own upper
    /// left corner because "box" puts the pivot there.
    /// </summary>
    static Vector3 Offset(RectNode from, string path, Vector2 corner)
    {
        var inner = from.SceneObject.Find(path)!.Get<RectNode>()!;
        var corners = new Vector3[4];
        inner.GetCorners(corners);
        return corners[1] - from.SceneObject.Position;
    }

    /// <summary>
    /// The first argument is the expected place and the second the actual one, and the message
    /// relies on that order.
    /// </summary>
    static void Near(Vector3 a, Vector3 b) => Assert.True((a - b).Length() < 0.01f, $"{b} is not {a}");
}
