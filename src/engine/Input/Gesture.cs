using System.Numerics;

namespace Zelk.Engine;

public enum GestureState
{
    Possible,
    Began,
    Executing,
    Ended,
    Failed,
}

/// <summary>Something fingers do together. Tell what to call in <see cref="Updated"/> and hand it to <see cref="Gestures.Add"/>.</summary>
public abstract class Gesture
{
    public Action<Gesture>? Updated { get; set; }

    public GestureState State { get; private set; }

    /// <summary>Where it happens: the middle of the fingers.</summary>
    public Vector2 Focus { get; private protected set; }

    /// <summary>How far the focus moved since the last frame.</summary>
    public Vector2 Delta { get; private protected set; }

    /// <summary>Pixels a second.</summary>
    public Vector2 Velocity { get; private protected set; }

    /// <summary>This one waits until the other has failed.</summary>
    public Gesture? MustFailFirst { get; set; }

    /// <summary>Goes on beside others instead of ending them.</summary>
    public bool TogetherWithAny { get; set; }

    internal bool IsUnderWay => State is GestureState.Began or GestureState.Executing;

    /// <summary>Starts anew with the next touch.</summary>
    public void Reset() => State = GestureState.Failed;

    internal void Step(IReadOnlyList<TouchPoint> touches, bool blocked)
    {
        if (State is GestureState.Ended or GestureState.Failed)
        {
            if (touches.Count > 0 && State == GestureState.Failed)
                return;
            State = GestureState.Possible;
            Restart();
        }
        if (blocked)
        {
            if (touches.Count > 0)
                State = GestureState.Failed;
            return;
        }
        Read(touches);
    }

    private protected abstract void Restart();

    private protected abstract void Read(IReadOnlyList<TouchPoint> touches);

    private protected void Become(GestureState state)
    {
        if (MustFailFirst is { State: not GestureState.Failed } && state == GestureState.Ended && State == GestureState.Possible)
            return;
        State = state;
        if (state != GestureState.Failed)
            Updated?.Invoke(this);
    }

    private protected void Follow(Vector2 focus, float seconds)
    {
        Delta = focus - Focus;
        Focus = focus;
        if (seconds > 0)
            Velocity = Vector2.Lerp(Velocity, Delta / seconds, 0.5f);
    }

    private protected static Vector2 Middle(IReadOnlyList<TouchPoint> touches)
    {
        var sum = Vector2.Zero;
        for (var i = 0; i < touches.Count; i++)
            sum += touches[i].Position;
        return sum / Math.Max(touches.Count, 1);
    }
}
