/*
 * Checks where the selection goes when the gamepad is pushed and no links between the controls are
 * given. Put places buttons by their lower left corner on one canvas, a test selects one, and a
 * played script pushes an axis for one frame and lets it go. What Ui.Selected holds afterwards is
 * the answer.
 */
using System.Numerics;
using Xunit;

namespace Zelk.Engine.Tests;

public sealed class PadWalkTests : IDisposable
{
    readonly TestApp test = new();
    readonly SceneObject canvas;

    public PadWalkTests()
    {
        canvas = new SceneObject("Canvas");
        canvas.Add<Canvas>();
    }

    public void Dispose() => test.Dispose();

    /// <summary>Two columns, a wide one below both, and buttons that nobody could click.</summary>
    [Theory]
    [InlineData("a", InputAxis.PadY, -1, "b")]
    [InlineData("b", InputAxis.PadY, -1, "wide")]
    [InlineData("d", InputAxis.PadY, -1, "wide")]
    [InlineData("a", InputAxis.PadX, 1, "c")]
    [InlineData("d", InputAxis.PadX, -1, "b")]
    [InlineData("c", InputAxis.PadX, 1, "c")]
    [InlineData("wide", InputAxis.PadY, -1, "wide")]
    [InlineData("a", InputAxis.PadY, 1, "a")]
    public void Without_links_the_gamepad_goes_to_the_nearest_control_that_can_be_reached(string from, InputAxis axis, float push, string to)
    {
        // The columns stand at x = 100 and 260 with rows at y = 300 and 250, and "wide" spans both
        // from 100 to 360. Going down from either column therefore ends on it.
        Put("a", 100, 300);
        Put("b", 100, 250);
        Put("c", 260, 300);
        Put("d", 260, 250);
        Put("wide", 100, 200, 260);
        Put("covered", 100, 350);
        // Made after "covered", the plate lies above it and takes its pointer hits. That is why
        // pushing up from "a" leaves the selection where it is.
        var plate = new SceneObject("Plate", canvas);
        plate.Add<RectNode>().At = Anchor.BottomLeft;
        (plate.Get<RectNode>()!.AnchoredPosition, plate.Get<RectNode>()!.Size) = (new(50, 340), new(400, 100));
        plate.Add<PointerArea>();
        var other = new SceneObject("Other");
        other.Add<Canvas>().Enabled = false;
        // The only control below "wide", but on a disabled canvas, so the selection must stay on
        // "wide".
        Put("unseen", 100, 150, under: other);
        // It stands right of "c" on the same row and is passed over because it is not
        // interactable.
        Put("closed", 420, 300).Interactable = false;

        canvas.Find(from)!.Get<Button>()!.Select();
        App.Current.Get<InputSource>().Play().Push(axis, push).Wait(1).Push(axis, 0).Wait(1).Run();
        Assert.Equal(to, Ui.Selected!.Name);
    }

    [Fact]
    public void Sideways_the_same_line_of_another_window_comes_before_what_stands_higher_in_this_one()
    {
        var window = new SceneObject("Window", canvas);
        window.Add<RectNode>().At = Anchor.Fill;
        Put("last", 100, 100, under: window).Select();
        // It is nearer to "last" than "across" is, 120 units to the right against 500, but it
        // stands 60 higher. At a height of 30 the two share no line, so the farther button wins
        // although it is outside the window.
        Put("filter", 220, 160, under: window);
        Put("across", 600, 100);
        App.Current.Get<InputSource>().Play().Push(InputAxis.PadX, 1).Wait(1).Push(InputAxis.PadX, 0).Wait(1).Run();
        Assert.Equal("across", Ui.Selected!.Name);
    }

    /// <summary>
    /// The PointerArea makes the button something the pointer can hit, which the test with the
    /// plate depends on.
    /// </summary>
    Button Put(string name, float x, float y, float width = 100, SceneObject? under = null)
    {
        var made = new SceneObject(name, under ?? canvas);
        var rect = made.Add<RectNode>();
        rect.At = Anchor.BottomLeft;
        (rect.AnchoredPosition, rect.Size) = (new Vector2(x, y), new Vector2(width, 30));
        made.Add<PointerArea>();
        return made.Add<Button>();
    }
}
