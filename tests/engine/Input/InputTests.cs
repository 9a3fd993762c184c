/*
 * Feeds scripted or made-up input into a test app frame by frame and checks what the static Input,
 * Gestures and Cursor then report. Tests that need input queue presses, moves or touches on the
 * script made in the constructor, or swap in a device of their own, and then run frames so that
 * the engine reads it. RunFrames goes a given number of frames, while Run plays the script out.
 */
using System.Numerics;
using Xunit;

namespace Zelk.Engine.Tests;

public sealed class InputTests : IDisposable
{
    readonly TestApp test = new();
    readonly InputScript script;

    /// <summary>
    /// The app is made by its field initialiser, which runs before this body, and xUnit builds a
    /// new instance for each test case, so no script carries over.
    /// </summary>
    public InputTests() => script = test.App.Get<InputSource>().Play();

    public void Dispose() => test.Dispose();

    [Fact]
    public void A_key_goes_down_and_up_for_one_frame_and_every_caller()
    {
        // Down shows in frame 1, held in 1 and 2, up in 3 and nothing in 4. Down is asked twice
        // per frame, by name and by code: an answer that used up the press would show as
        // TrueFalse.
        script.Press(KeyCode.F5).Wait(1).Release(KeyCode.F5).Wait(1);
        var seen = new List<string>();
        for (var i = 0; i < 4; i++)
        {
            test.App.RunFrames(1);
            seen.Add($"{Input.Down("F5")}{Input.Down(KeyCode.F5)} {Input.Held("F5")} {Input.Up("F5")}");
        }
        Assert.Equal(["TrueTrue True False", "FalseFalse True False", "FalseFalse False True", "FalseFalse False False"], seen);
        // Held answers false to a name it does not know, where Parse throws for the same name.
        Assert.False(Input.Held("NoSuchKey"));
        Assert.False(Input.Held("7"));
        Assert.Throws<FormatException>(() => Input.Parse("NoSuchKey"));
    }

    /// <summary>These names stand in players' settings: new ones may join them, none may go.</summary>
    [Fact]
    public void Every_key_that_players_have_bound_keeps_its_name()
    {
        const string Names = """
            None Backspace Tab Return Escape Space Delete Insert Home End PageUp PageDown Pause PrintScreen UpArrow DownArrow
            LeftArrow RightArrow A B C D E F G H I J K L M N O P Q R S T U V W X Y Z Digit0 Digit1 Digit2 Digit3 Digit4 Digit5
            Digit6 Digit7 Digit8 Digit9 F1 F2 F3 F4 F5 F6 F7 F8 F9 F10 F11 F12 LeftShift RightShift LeftControl RightControl LeftAlt
            RightAlt LeftSuper RightSuper Menu CapsLock ScrollLock NumLock Apostrophe Comma Minus Period Slash Semicolon Equals
            LeftBracket Backslash RightBracket Backquote Keypad0 Keypad1 Keypad2 Keypad3 Keypad4 Keypad5 Keypad6 Keypad7 Keypad8
            Keypad9 KeypadPeriod KeypadDivide KeypadMultiply KeypadMinus KeypadPlus KeypadEnter KeypadEquals MouseLeft MouseRight
            MouseMiddle MouseBack MouseForward GamepadA GamepadB GamepadX GamepadY GamepadBack GamepadMenu GamepadLeftStick
            GamepadRightStick GamepadLeftBumper GamepadRightBumper GamepadUp GamepadRight GamepadDown GamepadLeft
            """;
        // A name has to survive the way there and back, so one that still parses but prints as
        // another fails too.
        Assert.All(Names.Split([' ', '\n'], StringSplitOptions.RemoveEmptyEntries), x => Assert.Equal(x, Input.Parse(x).ToString()));
    }

    [Fact]
    public void A_held_left_button_is_touch_0_for_touches_and_gestures()
    {
        var swipes = new List<GestureState>();
        Gestures.Add(new SwipeGesture { Updated = x => swipes.Add(x.State) });
        script.Drag(new Vector2(100, 100), new Vector2(300, 100), 5);
        // No touch is there after 6 frames and one is after 9, so both counts depend on how Drag
        // spreads its frames.
        test.App.RunFrames(6);
        Assert.Empty(Input.Touches);
        test.App.RunFrames(3);
        Assert.Equal(0, Assert.Single(Input.Touches).Finger);
        script.Run();
        // One whole swipe is wanted: a drag broken in two would leave a second Ended.
        Assert.Equal(GestureState.Began, swipes[0]);
        Assert.Equal(GestureState.Ended, swipes[^1]);
        Assert.Single(swipes, GestureState.Ended);
    }

    [Fact]
    public void Two_fingers_scale_and_turn()
    {
        var (scale, turn) = (1f, 0f);
        // Multiplier and Turned are changes since the last update, so one is multiplied up and the
        // other summed.
        Gestures.Add(new ScaleGesture { TogetherWithAny = true, Updated = x => scale *= ((ScaleGesture)x).Multiplier });
        Gestures.Add(new RotateGesture { TogetherWithAny = true, Updated = x => turn += ((RotateGesture)x).Turned });
        for (var i = 0; i <= 10; i++)
        {
            // Finger 0 rests while finger 1 goes from 100 to 200 away and through 1 radian, which
            // makes a scale of 2 and a turn of 57.3 degrees. The ranges below start lower, leaving
            // room for movement spent before a gesture begins.
            var (sin, cos) = MathF.SinCos(i * 0.1f);
            script.Touch(new TouchPoint(0, new Vector2(400, 400)), new TouchPoint(1, new Vector2(400, 400) + (new Vector2(cos, sin) * (100 + (i * 10)))));
        }
        script.Run();
        Assert.InRange(scale, 1.6f, 2.05f);
        Assert.InRange(turn, 45f, 58f);
    }

    [Theory]
    [InlineData(1, "tap")]
    [InlineData(2, "double")]
    public void A_tap_waits_until_it_can_be_no_double_tap(int taps, string expected)
    {
        var seen = new List<string>();
        var twice = new TapGesture { Taps = 2, TogetherWithAny = true, Updated = _ => seen.Add("double") };
        var once = new TapGesture { MustFailFirst = twice, TogetherWithAny = true, Updated = _ => seen.Add("tap") };
        Gestures.Add(once);
        Gestures.Add(twice);
        for (var i = 0; i < taps; i++)
            script.Click(new Vector2(200, 200));
        script.Run();
        // After one click a second could still follow, so nothing may be told until the 60 frames
        // below have passed. After two clicks the double tap may already be in the list.
        if (taps == 1)
            Assert.Empty(seen);
        test.App.RunFrames(60);
        Assert.Equal([expected], seen);
    }

    [Fact]
    public void A_held_cursor_still_tells_how_far_the_mouse_went()
    {
        script.MoveTo(new Vector2(100, 100), 1).MoveTo(new Vector2(-50, 130), 1).MoveTo(new Vector2(-80, 130), 1);
        test.App.RunFrames(1);
        Cursor.Lock = CursorLock.Confined;
        test.App.RunFrames(1);
        // Confined stops the pointer at x = 0, but the step runs between the unclamped places: -50
        // - 100 = -150 and 130 - 100 = 30.
        Assert.Equal((new Vector2(0, 130), new Vector2(-150, 30)), (Input.Pointer, Input.PointerStep));
        Cursor.Lock = CursorLock.Locked;
        test.App.RunFrames(1);
        // The step is -80 - (-50) = -30; measured from the confined x of 0 it would be -80.
        Assert.Equal((new Vector2(640, 360), new Vector2(-30, 0)), (Input.Pointer, Input.PointerStep));
    }

    [Fact]
    public void The_click_that_calls_a_hidden_pointer_says_nothing_else()
    {
        var hand = new Hand();
        test.App.Get<InputSource>().Device = hand;
        Cursor.Lock = CursorLock.Locked;
        var seen = new List<string>();
        foreach (var down in new[] { true, true, false, true, false })
        {
            hand.Down = down;
            test.App.RunFrames(1);
            seen.Add($"{Input.CallsPointer} {Input.Held(KeyCode.MouseLeft)} {Input.Touches.Count} {Input.Up(KeyCode.MouseLeft)}");
            // The cursor is free from the second frame on, yet the press that began under the lock
            // stays swallowed up to its release in frame 3. The press in frame 4 is a new one and
            // counts as usual.
            Cursor.Lock = CursorLock.Free;
        }
        Assert.Equal(["True False 0 False", "True False 0 False", "False False 0 False", "False True 1 False", "False False 0 True"], seen);
    }

    sealed class Hand : IInputDevice
    {
        public bool Down { get; set; }

        /// <summary>
        /// Gives the button's present state on each read; the Up expected above has to come from
        /// comparing reads.
        /// </summary>
        public void Read(InputState state) => state[KeyCode.MouseLeft] = Down;
    }
}
