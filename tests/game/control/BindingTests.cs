/*
 * Checks how input reaches the game: keys bound to actions and stored, gamepad axes mapped by a
 * layout, the mouse pointer, the field that takes a key, and some measures of the screen. The
 * constructor writes two layouts, clears the bindings and then calls Init, which reads what the
 * preferences hold. Bindings and input type are static in InputManager, so Dispose puts them back.
 * Play feeds keys and axes to the app, and a frame has to run before they are seen.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;
using Zelk.Engine.Tests;
using Zelk.UI.Utils;
using static Zelk.InputManager;
using Action = Zelk.InputManager.Action;

namespace Zelk.Tests;

public sealed class BindingTests : IDisposable
{
    readonly TestApp test = new();

    public BindingTests()
    {
        // Seven axes keep their range, while the last, the right trigger, is turned round and
        // doubled: 0 to 1 becomes 0 to -2.
        var ranges = string.Join(", ", Enumerable.Repeat("[-1, 1]", 7));
        foreach (var name in new[] { "XBOX", "PS4" })
            test.Write($"UI/Console/Proto/{name}.asset", $$"""
                {
                  "type": "GamepadLayout", "actionKeyCode": ["GamepadA", "GamepadB"],
                  "axisName": ["LeftStickX", "LeftStickY", "RightStickX", "RightStickY", "PadX", "PadY", "LeftTrigger", "RightTrigger"],
                  "axisRangeIn": [{{ranges}}, [0, 1]], "axisRangeOut": [{{ranges}}, [0, -2]],
                  "helpBinds": [{ "type": "Back", "button": "B", "locale": "back" }, { "type": "Use", "button": "A", "locale": "use" }]
                }
                """);
        ResetBinds();
        Init();
    }

    public void Dispose()
    {
        ResetBinds();
        SetInputType(InputType.KeyMouse);
        test.Dispose();
    }

    [Fact]
    public void Keys_are_bound_anew_and_serve_one_action_only()
    {
        RemoveKeyCode(KeyCode.W);
        SetCode(Action.Map, KeyCode.W);
        SaveCode(Action.Map);
        Assert.Equal((KeyCode.None, "W"), (GetCode(Action.Camera_W), Preferences.GetText("InputManager Map")));
        // F1 is set but not saved, so Init goes back to the stored W.
        SetCode(Action.Map, KeyCode.F1);
        Init();
        Assert.Equal(KeyCode.W, GetCode(Action.Map));
        ResetBinds();
        Init();
        Assert.Equal((KeyCode.W, KeyCode.M, KeyCode.RightAlt), (GetCode(Action.Camera_W), GetCode(Action.Map), GetAltCode(Action.Highlight)));
    }

    [Fact]
    public void A_name_that_no_key_has_leaves_the_rest_as_they_were()
    {
        Preferences.Set("InputManager Camera_S", "Z");
        Preferences.Set("InputManager Camera_D", "Rubbish");
        Preferences.Set("InputManager Camera_A", "X");
        // Reading stops at Rubbish: S, read before it, takes Z, but A keeps its default although X
        // is a key.
        Init();
        Assert.Equal((KeyCode.Z, KeyCode.D, KeyCode.A), (GetCode(Action.Camera_S), GetCode(Action.Camera_D), GetCode(Action.Camera_A)));
    }

    [Fact]
    public void Any_of_an_actions_keys_will_do()
    {
        SetVirtualCode(Action.Confirm, "F12");
        var seen = new List<KeyCode>();
        foreach (var key in new[] { KeyCode.Return, KeyCode.KeypadEnter, KeyCode.F12, KeyCode.GamepadA, KeyCode.B })
        {
            Play().Press(key);
            test.App.RunFrames(1);
            if (GetKeyDown(Action.Confirm) && GetKey(Action.Confirm))
                seen.Add(key);
            // Released, with a frame after it, so that the next key counts as newly pressed and is
            // not mixed up with this one.
            Play().Release(key);
            test.App.RunFrames(1);
        }
        Assert.Equal([KeyCode.Return, KeyCode.KeypadEnter, KeyCode.F12, KeyCode.GamepadA], seen);
    }

    [Fact]
    public void Sticks_count_with_a_gamepad_only_and_a_push_once()
    {
        Play().Push(InputAxis.PadX, 1).Push(InputAxis.RightTrigger, 0.5f);
        test.App.RunFrames(2);
        Assert.Equal((0f, false, false), (GetAxis(GamepadAxis.DPadX), GetAxisDown(GamepadAxis.DPadX, true), HasMoveStick(GamepadAxis.DPadX, GamepadAxis.DPadY)));
        SetInputType(InputType.PS4);
        // The trigger is pushed to 0.5, and 0.5 times -2 gives -1.
        Assert.Equal((1f, -1f), (GetAxis(GamepadAxis.DPadX), GetAxis(GamepadAxis.TriggerR)));
        // Asking uses the push up: the first call is true, the second false although the stick is
        // still held over. A tuple is evaluated from left to right, so the order of these calls
        // matters.
        Assert.Equal((true, false, false), (GetAxisDown(GamepadAxis.DPadX, true), GetAxisDown(GamepadAxis.DPadX, true), GetAxisDown(GamepadAxis.DPadX, false)));
        Assert.False(GetAxisUp(GamepadAxis.DPadX, true));
        Play().Push(InputAxis.PadX, 0);
        test.App.RunFrames(1);
        Assert.Equal((true, false), (GetAxisUp(GamepadAxis.DPadX, true), GetAxisUp(GamepadAxis.DPadX, true)));
    }

    [Fact]
    public void A_missing_hint_is_the_first_one()
    {
        var layout = GetGamepadLayout!;
        Assert.Equal(("use", "back"), (layout.GetBind(GamepadLayout.HelpType.Use).locale, layout.GetBind(GamepadLayout.HelpType.Take).locale));
    }

    /// <summary>
    /// The diagonal in pixels is divided by the density: 2200 / 400 is 5.5 inches, while 2800 / 400
    /// is exactly 7 and no longer a phone. A density of 0 also gives no phone.
    /// </summary>
    [Theory]
    [InlineData(2200, 400, true)]
    [InlineData(2800, 400, false)]
    [InlineData(2800, 0, false)]
    public void A_phone_is_smaller_than_seven_inches(float diagonal, float density, bool isPhone) =>
        Assert.Equal(isPhone, DeviceMetrics.IsPhone(diagonal, density));

    /// <summary>
    /// The larger size on offer is measured: 2880 by 1800 has a diagonal of about 3396 pixels, 14
    /// inches at 242 to the inch. The small one, about 1469 pixels or 6 inches, would pass for a
    /// phone.
    /// </summary>
    [Fact]
    public void A_small_window_on_a_dense_display_is_no_phone()
    {
        (test.Host.Offered, test.Host.DotsPerInch) = ([new(1280, 720), new(2880, 1800)], 242);
        Assert.False(DeviceMetrics.IsDisplayOfPhone());
    }

    [Fact]
    public void The_pointer_hides_while_a_gamepad_is_played_and_comes_back_with_a_click()
    {
        var mouse = new MouseInputManager();
        mouse.SetCursorVisibility(true, false);
        void Run(int frames)
        {
            for (var i = 0; i < frames; i++)
            {
                test.App.RunFrames(1);
                // The manager was made by this test, so it is updated by hand once the frame has
                // taken in the input.
                mouse.Update();
            }
        }

        Run(400);
        Assert.True(Cursor.Visible);
        SetInputType(InputType.Xbox);
        Run(400);
        Assert.Equal((false, CursorLock.Locked), (Cursor.Visible, Cursor.Lock));
        Play().MoveTo(new Vector2(50, 50));
        Run(10);
        Assert.False(Cursor.Visible);
        Play().Press(KeyCode.MouseLeft);
        Run(2);
        Assert.Equal((true, CursorLock.Free), (Cursor.Visible, Cursor.Lock));
    }

    [Fact]
    public void The_field_for_a_key_shows_its_name()
    {
        var canvas = new SceneObject("Canvas");
        canvas.Add<Canvas>();
        var field = new SceneObject("Key", canvas).Add<InputKeyCode>();
        field.Activate();
        test.App.RunFrames(1);
        var seen = new List<string>();
        // Backspace is the exception among these keys: it empties the field instead of showing its
        // name.
        foreach (var key in new[] { KeyCode.F5, KeyCode.Space, KeyCode.Backspace, KeyCode.RightShift, KeyCode.G })
        {
            Play().Tap(key).Run();
            seen.Add(field.Text);
        }
        Play().Type("g").Run();
        Assert.Equal(["F5", "Space", "", "RightShift", "G"], seen);
        Assert.Equal("G", field.Text);
    }

    /// <summary>
    /// Coordinates are held between 0 and 1 first, so x runs from 0 to 0.5 and y from 0.25 to 1.
    /// The result is a corner and a size, hence the height of 0.75; depth plays no part.
    /// </summary>
    [Fact]
    public void Points_beyond_the_view_are_cut_off_its_rectangle() =>
        Assert.Equal(new Vector4(0, 0.25f, 0.5f, 0.75f), new Vector3[] { new(-1, 0.5f, 9), new(0.5f, 0.25f, 9), new(0.25f, 3, 9) }.ToScreenBoundRect());

    InputScript Play() => test.App.Get<InputSource>().Play();
}
