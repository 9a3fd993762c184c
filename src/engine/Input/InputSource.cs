using System.Numerics;

namespace Zelk.Engine;

/// <summary>The one door for input. All that is asked during a frame gets the same answer.</summary>
public sealed class InputSource : Service
{
    const float PixelsPerMouseUnit = 15;

    readonly InputState now = new();
    readonly InputState before = new();
    readonly List<TouchPoint> touches = [];
    Vector2 mouse;
    bool jumps = true;
    Vector2 fingerAt;
    Vector2 mouseAside;

    /// <summary>The window's devices; none without a window.</summary>
    public IInputDevice? Device { get; set; }

    /// <summary>Takes the place of the devices while it runs.</summary>
    public InputScript? Script { get; private set; }

    /// <summary>In screen pixels from the lower left. The first finger leads it like the mouse.</summary>
    public Vector2 Pointer { get; private set; }

    /// <summary>A finger that was lifted rests on nothing, until the mouse moves again.</summary>
    public bool Hovers { get; private set; } = true;

    /// <summary>A click calls for a hidden pointer. It is kept from everybody else until it is let go: nobody saw what it would hit.</summary>
    public bool CallsPointer { get; private set; }

    /// <summary>A gamepad's A was pressed last. A click or a touch takes its place.</summary>
    public bool ConfirmsByPad { get; private set; }

    /// <summary>How far the mouse went since the last frame, also where the pointer is held.</summary>
    public Vector2 PointerStep { get; private set; }

    public Vector2 Wheel => now.Wheel;

    /// <summary>Off reports one finger at most.</summary>
    public bool MultiTouch { get; set; } = true;

    public IReadOnlyList<TouchPoint> Touches => touches;

    public IReadOnlyList<KeyCode> Strokes => now.Strokes;

    public bool HasGamepad => now.HasGamepad;

    /// <summary>What was typed in this frame.</summary>
    public string Typed => now.Typed.Length == 0 ? "" : now.Typed.ToString();

    public bool Held(KeyCode key) => now[key];

    public bool Down(KeyCode key) => now[key] && !before[key];

    public bool Up(KeyCode key) => !now[key] && before[key];

    public float Axis(InputAxis axis) => axis switch
    {
        InputAxis.MouseX => PointerStep.X / PixelsPerMouseUnit,
        InputAxis.MouseY => PointerStep.Y / PixelsPerMouseUnit,
        InputAxis.MouseWheel => now.Wheel.Y * 0.1f,
        _ => now.Sticks[(int)axis],
    };

    /// <summary>Plays input like a player: give the steps, then run frames.</summary>
    public InputScript Play() => Script = new InputScript();

    /// <summary>The mouse will be elsewhere in the next frame without having gone there.</summary>
    internal void Jump() => jumps = true;

    protected override void OnBegin() => App.Frame.Add(FramePhase.Input, Read);

    void Read()
    {
        now.CopyKeysTo(before);
        now.BeginFrame();
        if (Script is { Ended: false })
            Script.Read(now);
        else if (Device is not null && App.Host.Focused)
            Device.Read(now);
        else if (Device is not null)
        {
            now.ReleaseAll();
            jumps = true;
        }
        HoldBackCall();
        PointerStep = jumps ? Vector2.Zero : now.Pointer - mouse;
        (mouse, jumps) = (now.Pointer, false);
        Pointer = App.Get<Cursor>().Place(mouse);
        CollectTouches();
        FollowFinger();
        if (touches.Count > 0 || CallsPointer || now[KeyCode.MouseRight])
            ConfirmsByPad = false;
        else if (Down(KeyCode.GamepadA))
            ConfirmsByPad = true;
    }

    void HoldBackCall()
    {
        var clicks = now[KeyCode.MouseLeft] || now[KeyCode.MouseRight] || now[KeyCode.MouseMiddle];
        var begins = clicks && !(before[KeyCode.MouseLeft] || before[KeyCode.MouseRight] || before[KeyCode.MouseMiddle]);
        CallsPointer = clicks && (CallsPointer || (begins && Cursor.Lock == CursorLock.Locked));
        if (CallsPointer)
            now[KeyCode.MouseLeft] = now[KeyCode.MouseRight] = now[KeyCode.MouseMiddle] = false;
    }

    void FollowFinger()
    {
        if (!now[KeyCode.MouseLeft] && touches.Count > 0 && touches[0].Finger == 0)
            (fingerAt, mouseAside, Hovers) = (touches[0].Position, mouse, false);
        else if (now[KeyCode.MouseLeft] || mouse != mouseAside)
            Hovers = true;
        if (!Hovers)
            Pointer = fingerAt;
    }

    void CollectTouches()
    {
        touches.Clear();
        if (now[KeyCode.MouseLeft])
            touches.Add(new TouchPoint(0, Pointer));
        else
            touches.AddRange(now.Fingers);
        if (!MultiTouch && touches.Count > 1)
            touches.RemoveRange(1, touches.Count - 1);
    }
}
