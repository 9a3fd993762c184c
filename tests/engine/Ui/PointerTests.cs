/*
 * Checks which object gets which pointer event, and in what order. Box makes an area whose
 * triggers write "name.kind" into the shared list calls, for just the kinds it is given. Play
 * queues moves, presses and wheel turns, which take effect in Run, and the test then compares the
 * list. The pointer stays where a script left it, so a later script in the same test goes on from
 * there, and calls has to be cleared between the steps.
 */
using System.Numerics;
using Xunit;

namespace Zelk.Engine.Tests;

public sealed class PointerTests : IDisposable
{
    readonly TestApp test = new();
    readonly List<string> calls = [];
    readonly SceneObject canvas;

    public PointerTests()
    {
        canvas = new SceneObject("Canvas");
        canvas.Add<Canvas>();
    }

    public void Dispose() => test.Dispose();

    [Fact]
    public void Each_kind_goes_to_the_nearest_object_that_takes_it_and_stops_there()
    {
        var list = Box("List", canvas, 0, 0, 400, 400, UiEventKind.Drag, UiEventKind.BeginDrag, UiEventKind.Wheel, UiEventKind.PointerClick);
        var button = Box("Button", list, 100, 100, 100, 100, UiEventKind.PointerDown, UiEventKind.PointerClick);
        // The sign lies on top and is hit first, but it takes no events, so they pass up to its
        // parents.
        Box("Sign", button, 0, 0, 100, 100);
        Play().Click(new(150, 150)).Run();
        // The list takes clicks as well, yet gets none, because the search ends at the button.
        Assert.Equal(["Button.PointerDown", "Button.PointerClick"], calls);
        calls.Clear();
        Play().Turn(1).Run();
        // The wheel turns over the sign at (150, 150), and the list is the first object upwards
        // that takes it.
        Assert.Equal(["List.Wheel"], calls);
        calls.Clear();
        // The list moves, so the button is not clicked although the pointer is still on it.
        Play().Drag(new(150, 150), new(150, 170), 2).Run();
        // Two steps of 10 pixels give two Drags, and the first one is already far enough to begin
        // the drag.
        Assert.Equal(["Button.PointerDown", "List.BeginDrag", "List.Drag", "List.Drag"], calls);
    }

    [Fact]
    public void The_release_goes_to_the_object_that_took_the_press_while_others_are_entered()
    {
        Box("World", canvas, 0, 0, 400, 400, UiEventKind.PointerDown, UiEventKind.PointerUp);
        Box("Entry", canvas, 200, 200, 100, 100, UiEventKind.PointerEnter, UiEventKind.PointerLeave, UiEventKind.PointerUp);
        Play().MoveTo(new(50, 50)).Press(KeyCode.MouseLeft).MoveTo(new(250, 250)).Release(KeyCode.MouseLeft).MoveTo(new(50, 50)).Run();
        // Entry also takes PointerUp and lies under the pointer at the release, but the release
        // belongs to World, which took the press.
        Assert.Equal(["World.PointerDown", "Entry.PointerEnter", "World.PointerUp", "Entry.PointerLeave"], calls);
    }

    [Fact]
    public void A_drag_has_its_order_and_the_click_knows_that_it_ends_one()
    {
        var dragged = false;
        var box = Box(
            "Box", canvas, 0, 0, 300, 300,
            UiEventKind.PointerDown, UiEventKind.PotentialDrag, UiEventKind.BeginDrag, UiEventKind.Drag,
            UiEventKind.PointerUp, UiEventKind.PointerClick, UiEventKind.EndDrag);
        box.Get<EventTriggers>()!.AddPointer(UiEventKind.PointerClick, e => dragged = e.Dragging);
        Play().Drag(new(50, 50), new(80, 50), 1).Run();
        // The click comes before EndDrag, so its handler still sees Dragging as true. Cutting 4
        // characters removes "Box.".
        Assert.Equal(["PointerDown", "PotentialDrag", "BeginDrag", "Drag", "PointerUp", "PointerClick", "EndDrag"], calls.Select(x => x[4..]));
        Assert.True(dragged);
        calls.Clear();
        Play().Drag(new(50, 50), new(55, 50), 1).Run();
        // Five pixels stay below the drag threshold: the press remains a plain click, without
        // BeginDrag and EndDrag.
        Assert.Equal(["PointerDown", "PotentialDrag", "PointerUp", "PointerClick"], calls.Select(x => x[4..]));
        Assert.False(dragged);
        calls.Clear();
        // PotentialDrag comes before the threshold is tested, so a handler can switch it off
        // there, and then a single pixel is enough.
        box.Get<EventTriggers>()!.AddPointer(UiEventKind.PotentialDrag, e => e.UseDragThreshold = false);
        Play().Drag(new(50, 50), new(51, 50), 1).Run();
        Assert.Contains("Box.Drag", calls);
    }

    [Fact]
    public void Handlers_can_redirect_the_rest_of_a_gesture()
    {
        var ring = Box("Ring", canvas, 200, 200, 100, 100, UiEventKind.PointerUp, UiEventKind.PointerClick);
        // Entering the ring makes it the pressed and the dragged object in place of World, so it
        // gets the release and the click, and World is never told that its drag ended.
        ring.Get<EventTriggers>()!.AddPointer(UiEventKind.PointerEnter, e => e.Pressed = e.Dragged = ring);
        Box("World", canvas, 0, 0, 100, 100, UiEventKind.PointerDown, UiEventKind.PointerUp, UiEventKind.Drag, UiEventKind.EndDrag);
        Play().Drag(new(50, 50), new(250, 250), 1).Run();
        Assert.Equal(["World.PointerDown", "Ring.PointerUp", "Ring.PointerClick"], calls.Where(x => !x.Contains("Drag")));
        Assert.DoesNotContain("World.EndDrag", calls);
    }

    [Fact]
    public void The_topmost_wins_and_what_is_disabled_or_clipped_is_not_hit()
    {
        var below = Box("Below", canvas, 0, 0, 100, 100, UiEventKind.PointerClick);
        var view = Box("View", canvas, 0, 0, 100, 50);
        // The view's own area is switched off, so that it only clips and cannot be what is hit.
        view.Get<PointerArea>()!.Enabled = false;
        view.Add<Clip>();
        var above = Box("Above", view, 0, 0, 100, 100, UiEventKind.PointerClick);
        // An alpha of 0 makes it invisible but not untouchable.
        above.Add<UiGroup>().Alpha = 0;
        // The view covers the upper half of "Below"; a screen's y runs up.
        Assert.Same(above, Ui.Hit(new(50, 60 + 620)));
        Assert.Same(below, Ui.Hit(new(50, 20 + 620)));
        // Now the later sibling, it lies over the view and wins the same point.
        below.SiblingIndex = 1;
        Assert.Same(below, Ui.Hit(new(50, 60 + 620)));
        canvas.Get<Canvas>()!.Enabled = false;
        Assert.Null(Ui.Hit(new(50, 60 + 620)));
        // Disabling the canvas stops the hits without making its objects inactive.
        Assert.True(above.ActiveInHierarchy);
    }

    [Fact]
    public void Templates_bind_events_to_calls()
    {
        var menu = test.Template("""
            { "name": "Menu", "RectNode": { "at": "Fill" }, "PointerArea": {},
              "EventTriggers": { "onPointerDown": [ { "on": "#Help", "call": "SetActive", "with": true } ], "onWheel": [ { "on": "#Log", "call": "ScrollView.OnWheel" } ] },
              "children": [ { "name": "Help", "active": false }, { "name": "Log", "ScrollView": { "content": "#Lines" }, "children": [ { "name": "Lines", "RectNode": { "size": [100, 400] } } ] } ] }
            """).Instantiate(canvas);
        // Checked first, as a name or call that could not be bound would be reported here.
        Assert.Empty(test.Problems);
        Play().Click(new(300, 300)).Turn(-1).Run();
        Assert.True(menu.Find("Help")!.Active);
        // A value off both ends shows that one turn of the wheel reached the ScrollView and moved
        // it part of the way.
        Assert.InRange(menu.Find("Log")!.Get<ScrollView>()!.VerticalPosition, 0.1f, 0.9f);
    }

    [Fact]
    public void Losing_the_window_ends_a_press_without_a_click()
    {
        Box("Button", canvas, 0, 0, 100, 100, UiEventKind.PointerDown, UiEventKind.PointerUp, UiEventKind.PointerClick, UiEventKind.PointerLeave);
        // The script ends with the button held, so the focus is lost in the middle of a press.
        Play().MoveTo(new(50, 50)).Press(KeyCode.MouseLeft).Run();
        test.Host.HasFocus = false;
        Play().Release(KeyCode.MouseLeft).Run();
        // The pointer leaves before the release arrives, and no click follows.
        Assert.Equal(["PointerDown", "PointerLeave", "PointerUp"], calls.Select(x => x[7..]));
    }

    [Fact]
    public void Destroying_and_failing_handlers_harm_nobody()
    {
        var box = Box("Box", canvas, 0, 0, 300, 300, UiEventKind.PointerUp);
        // This handler is added first, so the one below runs only if an exception does not stop
        // the rest.
        box.Get<EventTriggers>()!.AddPointer(UiEventKind.PointerDown, _ => throw new InvalidOperationException("as asked"));
        box.Get<EventTriggers>()!.AddPointer(UiEventKind.PointerDown, _ => box.DestroyNow());
        Play().Click(new(50, 50)).Click(new(60, 60)).Run();
        Assert.Empty(calls);
        // The first click logs the exception and destroys the box. The second finds nothing,
        // otherwise there would be another error.
        Assert.Single(test.Errors);
    }

    InputScript Play() => test.App.Get<InputSource>().Play();

    /// <summary>Measured from the lower left of the screen, or of the box around it.</summary>
    SceneObject Box(string name, SceneObject under, float x, float y, float width, float height, params UiEventKind[] kinds)
    {
        var box = new SceneObject(name, under);
        var rect = box.Add<RectNode>();
        // These three names hang from the upper left corner instead, which the test of hits and
        // clipping needs. A box renamed to one of them would move.
        if (name is "Below" or "View" or "Above")
            rect.At = Anchor.TopLeft;
        else
            rect.At = Anchor.BottomLeft;
        rect.AnchoredPosition = new Vector2(x, y);
        rect.SizeDelta = new Vector2(width, height);
        box.Add<PointerArea>();
        var triggers = box.Add<EventTriggers>();
        foreach (var kind in kinds)
            triggers.Add(kind, _ => calls.Add($"{name}.{kind}"));
        return box;
    }
}
