using System.Numerics;

namespace Zelk.Engine;

/// <summary>
/// Input that plays itself over the coming frames, so that a test moves, clicks, drags and types like a player.
/// Each call adds to the end; positions are screen pixels from the lower left.
/// </summary>
public sealed class InputScript : IInputDevice
{
    const int FramesPerMove = 6;

    readonly Queue<Action<InputState>> frames = new();
    Vector2 end;

    public bool Ended => frames.Count == 0;

    public InputScript MoveTo(Vector2 position, int steps = FramesPerMove)
    {
        var start = end;
        for (var i = 1; i <= steps; i++)
        {
            var at = Vector2.Lerp(start, position, (float)i / steps);
            frames.Enqueue(state => state.Pointer = at);
        }
        end = position;
        return this;
    }

    /// <summary>Several keys go down in the same frame.</summary>
    public InputScript Press(params KeyCode[] keys) => Add(state =>
    {
        foreach (var key in keys)
            state[key] = true;
        state.Strokes.AddRange(keys);
    });

    public InputScript Release(KeyCode key) => Add(state => state[key] = false);

    public InputScript Tap(KeyCode key) => Press(key).Wait(1).Release(key);

    public InputScript Click(Vector2 position, KeyCode button = KeyCode.MouseLeft) => MoveTo(position).Tap(button);

    public InputScript Drag(Vector2 from, Vector2 to, int steps = 12) =>
        MoveTo(from).Press(KeyCode.MouseLeft).MoveTo(to, steps).Release(KeyCode.MouseLeft);

    public InputScript Turn(float notches) => Add(state => state.Wheel = new Vector2(0, notches));

    public InputScript Type(string text)
    {
        foreach (var letter in text.EnumerateRunes())
            Add(state => state.Typed.Append(letter.ToString()));
        return this;
    }

    public InputScript Push(InputAxis stick, float value) => Add(state => state.SetStick(stick, value));

    public InputScript Unplug() => Add(state => state.HasGamepad = false);

    public InputScript Touch(params TouchPoint[] fingers) => Add(state => state.Fingers.AddRange(fingers));

    public InputScript Wait(int count)
    {
        for (var i = 0; i < count; i++)
            Add(_ => { });
        return this;
    }

    /// <summary>Plays all of it now, and a frame more for what it set going.</summary>
    public void Run()
    {
        while (!Ended && !App.Current.StandsStill)
            App.Current.RunFrames(1);
        App.Current.RunFrames(1);
    }

    void IInputDevice.Read(InputState state) => Read(state);

    internal void Read(InputState state) => frames.Dequeue()(state);

    InputScript Add(Action<InputState> frame)
    {
        frames.Enqueue(frame);
        return this;
    }
}
