/*
 * Builds widgets under one canvas and drives them by their properties and by scripted input, then
 * checks their values, their selection and what their listeners hear. Listeners write into the
 * shared calls list, whose order is compared exactly, so a test with several phases clears it in
 * between. Make puts a RectNode and a PointerArea under each widget and gives all of them the same
 * square in the corner, so scripted clicks at (50, 50) land on it and (600, 600) lies outside.
 * Play starts a script of input, which ends with Run before anything is asserted.
 */
using System.Numerics;
using Xunit;

namespace Zelk.Engine.Tests;

public sealed class WidgetTests : IDisposable
{
    readonly TestApp test = new();
    readonly List<string> calls = [];
    readonly SceneObject canvas;

    public WidgetTests()
    {
        canvas = new SceneObject("Canvas");
        canvas.Add<Canvas>();
    }

    public void Dispose() => test.Dispose();

    [Fact]
    public void A_group_tells_the_old_toggle_first()
    {
        var group = canvas.Add<ToggleGroup>();
        var (a, b) = (Toggle("a"), Toggle("b"));
        // Both join while they are off, so joining adds nothing to calls.
        a.Group = b.Group = group;
        a.IsOn = true;
        b.IsOn = true;
        // b is on already, so this second assignment must leave no fourth entry.
        b.IsOn = true;
        Assert.Equal(["a True", "a False", "b True"], calls);
        Assert.Equal([b], group.GetOn());
        calls.Clear();
        // Silence covers the whole group: a goes on and b goes off, yet neither listener is told.
        // SetAllOff further down does tell, and only a, the one that was on.
        a.SetSilently(true);
        Assert.Empty(calls);
        Assert.False(b.IsOn);
        group.SetAllOff();
        Assert.Equal(["a False"], calls);
    }

    [Fact]
    public void Setting_a_control_tells_its_listeners_only_when_the_value_differs()
    {
        var slider = Make<Slider>("slider");
        slider.Max = 10;
        slider.Whole = true;
        slider.OnChanged.Add(x => calls.Add($"slider {x}"));
        // Whole rounds 4.4 to 4, which is told once; the plain 4 after it is no change.
        // SetSilently moves on to 7 without a word, and a Relative of 2 lies beyond the full
        // range, so the value stops at Max and "slider 10" is told.
        slider.Value = 4.4f;
        slider.Value = 4;
        slider.SetSilently(7);
        slider.Relative = 2;
        var field = Make<InputField>("field");
        field.OnChanged.Add(x => calls.Add($"field {x}"));
        field.Text = "a";
        field.Text = "a";
        field.SetSilently("b");
        Assert.Equal(["slider 4", "slider 10", "field a"], calls);
    }

    [Fact]
    public void Values_may_stand_before_their_limits_in_a_template()
    {
        // Each value stands ahead of the limit that allows it: 7 before the max of 12, and index 1
        // before there are two options. Limiting a value at the moment it is read would spoil it.
        var made = test.Template("""
            { "name": "Both", "Slider": { "value": 7, "max": 12 }, "DropDown": { "value": 1, "options": ["a", "b"] } }
            """).Instantiate(canvas);
        Assert.Equal((7, 1), (made.Get<Slider>()!.Value, made.Get<DropDown>()!.Value));
    }

    [Fact]
    public void A_field_takes_what_is_typed_and_ends_with_return()
    {
        var field = Make<InputField>("field");
        field.OnChanged.Add(x => calls.Add(x));
        field.OnEnd.Add(x => calls.Add("end " + x));
        var middle = new Vector2(50, 50);
        // LeftArrow puts the caret between "ж" and "1", so Backspace takes the "ж" and "ë" goes in
        // at that place: "Ёж1", "Ё1", "Ёë1". Return ends the typing, so "no" reaches nobody.
        Play().Click(middle).Type("Ёж1").Tap(KeyCode.LeftArrow).Tap(KeyCode.Backspace).Type("ë").Tap(KeyCode.Return).Type("no").Run();
        Assert.Equal(["Ё", "Ёж", "Ёж1", "Ё1", "Ёë1", "end Ёë1"], calls);

        calls.Clear();
        (field.DigitsOnly, field.Limit) = (true, 3);
        field.SetSilently("12");
        field.Activate();
        field.SelectAll();
        // The 9 replaces the selected "12", the letter a is no digit, 8 and 7 fill the three
        // places, and 6 finds no room.
        Play().Type("9a876").Run();
        Assert.Equal("987", field.Text);
        // Select all, cut, and paste twice. The first paste brings "987" back, and the second must
        // add nothing because the limit of 3 is reached.
        Play().Press(KeyCode.LeftControl).Tap(KeyCode.A).Tap(KeyCode.X).Tap(KeyCode.V).Tap(KeyCode.V).Release(KeyCode.LeftControl).Run();
        Assert.Equal("987", field.Text);
        // Quick hands reach Return within the frame of the last letter.
        (field.DigitsOnly, field.Limit) = (false, 0);
        field.SetSilently("luck");
        field.MoveToEnd();
        test.App.RunFrames(1);
        // Burst gives the letter and Return in one read, so the letter has to go in before Return
        // ends the typing; the other way round the end would be told with "luck".
        test.App.Get<InputSource>().Device = new Burst();
        test.App.RunFrames(1);
        Assert.Equal("end lucky", calls[^1]);
        // Burst adds its strokes at each read, so left in place it would disturb the steps that
        // follow.
        test.App.Get<InputSource>().Device = null;
        field.SetSilently("987");
        field.Activate();
        // A press elsewhere ends the typing too.
        Play().Click(new(600, 600)).Run();
        Assert.False(field.IsTyping);
        Assert.Equal("end 987", calls[^1]);
    }

    [Fact]
    public void The_selected_look_shows_only_with_a_gamepad_which_walks_along_links()
    {
        var (a, b) = (Make<Button>("a"), Make<Button>("b"));
        b.OnClick.Add(() => calls.Add("b"));
        (a.Down, b.Up) = (b, a);
        // A click with the pointer must leave nothing selected.
        Play().Click(new(50, 50)).Run();
        Assert.Null(Ui.Selected);
        // Selecting by code moves the selection, but the look waits for input from a gamepad.
        a.Select();
        Assert.NotEqual(FrameState.Selected, a.Look);
        // The stick pushed down follows a.Down to b. It goes back to 0 before the button is
        // tapped, so that the push is over.
        Play().Push(InputAxis.LeftStickY, -1).Push(InputAxis.LeftStickY, 0).Tap(KeyCode.GamepadA).Run();
        Assert.Same(b.SceneObject, Ui.Selected);
        Assert.Equal(FrameState.Selected, b.Look);
        Assert.Contains("b", calls);
        // Hiding the pointer puts it into the middle, which is no movement of the mouse.
        Cursor.Lock = CursorLock.Locked;
        Play().Wait(2).Run();
        Assert.Equal(FrameState.Selected, b.Look);
        Cursor.Lock = CursorLock.Free;
        // A real movement of the pointer takes the selected look away again. The pointer was freed
        // first, since it has to move to (700, 700).
        Play().Wait(2).MoveTo(new(700, 700)).Run();
        Assert.Equal(FrameState.Normal, b.Look);
        // An object that goes inactive gives up the selection and leaves Selectable.All, where
        // only a remains.
        b.SceneObject.Active = false;
        Assert.Null(Ui.Selected);
        Assert.Equal([a], Selectable.All);
    }

    [Fact]
    public void A_scroll_view_knows_its_place_at_once_and_comes_back_from_beyond_its_ends()
    {
        var view = Make<ScrollView>("view");
        view.SceneObject.Add<PointerArea>();
        var content = new SceneObject("Content", view.SceneObject);
        content.Add<RectNode>().At = Anchor.FillTop;
        content.Add<Column>();
        content.Add<ContentFit>();
        view.Content = content.Get<RectNode>();
        for (var i = 0; i < 20; i++)
            new SceneObject("Line", content).Add<LayoutItem>().Height = 20;
        // No frame has run yet, so the view has to work out its layout when it is asked. 1 is the
        // top and 0 the bottom.
        Assert.Equal(1, view.VerticalPosition);
        view.VerticalPosition = 0;
        // Twenty lines of 20 make 400, the view shows 100, and so the content can move by 300.
        Assert.Equal(300, content.Get<RectNode>()!.AnchoredPosition.Y, 0.1f);
        view.VerticalPosition = 0.5f;
        Assert.Equal(0.5f, view.VerticalPosition, 0.001f);

        Play().MoveTo(new(50, 50)).Turn(1).Run();
        // One turn of the wheel goes from 0.5 to 0.7, which is 60 of the 300 pixels.
        Assert.Equal(0.7f, view.VerticalPosition, 0.01f);
        view.VerticalPosition = 1;
        // The view stands at its top end, and dragging 80 pixels down pulls the content past it.
        // It may stay beyond 1 only while the button is held.
        Play().MoveTo(new(50, 90)).Press(KeyCode.MouseLeft).MoveTo(new(50, 10)).Run();
        Assert.True(view.VerticalPosition > 1);
        Play().Release(KeyCode.MouseLeft).Wait(60).Run();
        Assert.Equal(1, view.VerticalPosition, 0.001f);
    }

    [Fact]
    public void An_open_drop_down_has_an_active_list_that_a_press_beside_it_closes()
    {
        var made = test.Template("""
            { "name": "Choice", "RectNode": { "at": "BottomLeft", "size": [100, 30], "anchoredPosition": [0, 300] }, "PointerArea": {},
              "DropDown": { "options": ["Easy", "Hard"], "pattern": "#Pattern", "onChanged": [ { "call": "Probe.Take" } ] }, "Probe": {}, "children": [
              { "name": "Pattern", "active": false, "RectNode": { "at": "FillBottom", "pivot": [0.5, 1] }, "Column": {}, "ContentFit": {}, "children": [
                { "name": "Entry", "LayoutItem": { "height": 20 }, "PointerArea": {}, "Toggle": {} } ] } ] }
            """).Instantiate(canvas);
        Assert.Empty(test.Problems);
        var choice = made.Get<DropDown>()!;
        // The control reaches from 300 to 330 in height, so 315 is its middle. The list hangs
        // below it with entries 20 high: "Easy" from 300 to 280, "Hard" from 280 to 260. The later
        // click at 270 therefore takes "Hard", index 1.
        Play().Click(new(50, 315)).Run();
        // The pattern itself is inactive, so the list made from it has to be switched on.
        Assert.True(made.Find(DropDown.ListName)!.ActiveInHierarchy);
        Play().Click(new(50, 270)).Run();
        Assert.Equal("int 1", made.Get<Probe>()!.LastArgument);
        Assert.Null(made.Find(DropDown.ListName));
        // Opened once more and closed by a press beside it, the list must leave the value at 1.
        choice.Open();
        Play().Click(new(600, 600)).Run();
        Assert.False(choice.IsOpen);
        Assert.Equal(1, choice.Value);
    }

    [Fact]
    public void The_gamepad_pushes_sliders_and_chooses_from_lists()
    {
        var slider = Make<Slider>("Slider");
        (slider.Max, slider.Whole) = (5, true);
        slider.Select();
        // The push is held for one wait and let go, and moves the slider by a single whole step.
        Play().Tap(KeyCode.GamepadA).Push(InputAxis.PadX, 1).Wait(1).Push(InputAxis.PadX, 0).Wait(1).Run();
        Assert.Equal(1, slider.Value);

        var choice = Make<DropDown>("Choice");
        choice.Options = ["Easy", "Normal", "Hard"];
        choice.Pattern = new SceneObject("Pattern", choice.SceneObject) { Active = false };
        new SceneObject("Entry", choice.Pattern).Add<Toggle>();
        var heard = new List<bool>();
        // Notes whether the list is open each time the control is selected. The first false comes
        // from Select below; the true comes when the selection returns from the list, which
        // happens before IsOpen turns false.
        choice.SceneObject.Add<EventTriggers>().Add(UiEventKind.Select, _ => heard.Add(choice.IsOpen));
        choice.Select();
        // The first tap opens the list, the push goes down from entry 0 to entry 1, and the second
        // tap chooses it.
        Play().Tap(KeyCode.GamepadA).Push(InputAxis.PadY, -1).Wait(1).Push(InputAxis.PadY, 0).Wait(1).Tap(KeyCode.GamepadA).Run();
        Assert.Equal((1, false), (choice.Value, choice.IsOpen));
        Assert.Equal([false, true], heard);
        Assert.Same(choice.SceneObject, Ui.Selected);
    }

    [Fact]
    public void A_tab_chosen_before_its_window_was_ever_shown_stays()
    {
        var window = test.Template("""
            { "name": "Window", "active": false, "ToggleGroup": {}, "children": [
              { "name": "First", "Toggle": { "group": "#Window", "isOn": true, "onChanged": [ { "on": "#Page", "call": "SetActive" } ] } },
              { "name": "Second", "Toggle": { "group": "#Window" } },
              { "name": "Page" } ] }
            """).Instantiate(canvas);
        // The window is still inactive here. The group must already turn First off, and showing
        // the window afterwards must not bring back the isOn of the template.
        window.Find("Second")!.Get<Toggle>()!.IsOn = true;
        window.Active = true;
        Assert.Equal(["Second"], window.Get<ToggleGroup>()!.GetOn().Select(x => x.Name));
        // First told its listener as it went off, and that call passed false on to the page's
        // SetActive.
        Assert.False(window.Find("Page")!.Active);
        var third = Make<Toggle>("Third");
        third.IsOn = true;
        // A toggle that is on when it joins takes over from the one that was on, so Second goes
        // off.
        third.Group = window.Get<ToggleGroup>();
        Assert.Equal(["Third"], window.Get<ToggleGroup>()!.GetOn().Select(x => x.Name));
    }

    [Fact]
    public void The_key_that_opens_a_field_is_not_typed_into_it()
    {
        var field = Make<InputField>("Name");
        var opener = Make<Opener>("Opener");
        (opener.Field, opener.SceneObject.SiblingIndex) = (field, 0);
        // The "/" is still among the typed characters when the field is activated, and must not
        // end up in it. The opener activates the field again at "g" and at "o", which must not
        // lose what is there.
        Play().Type("/").Type("go").Run();
        Assert.Equal("go", field.Text);
    }

    sealed class Burst : IInputDevice
    {
        public void Read(InputState state)
        {
            state.Strokes.AddRange([KeyCode.Y, KeyCode.Return]);
            state.Typed.Append('y');
        }
    }

    sealed class Opener : Component
    {
        public InputField Field { get; set; } = null!;

        protected override void OnStep()
        {
            if (App.Current.Get<InputSource>().Typed.Length > 0)
                Field.Activate();
        }
    }

    InputScript Play() => test.App.Get<InputSource>().Play();

    /// <summary>
    /// Logs each change as the name and the new state, such as "a True".
    /// </summary>
    Toggle Toggle(string name)
    {
        var toggle = Make<Toggle>(name);
        toggle.OnChanged.Add(on => calls.Add($"{name} {on}"));
        return toggle;
    }

    /// <summary>A square of 100 pixels in the lower left corner.</summary>
    T Make<T>(string name) where T : Component, new()
    {
        var made = new SceneObject(name, canvas);
        var rect = made.Add<RectNode>();
        rect.At = Anchor.BottomLeft;
        made.Add<PointerArea>();
        // The widget comes last, when the rectangle and the pointer area are already on the
        // object.
        return made.Add<T>();
    }
}
