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
    bool waits;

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

    /// <summary>Nobody knows yet whether this is the gesture that the player makes.</summary>
    private protected abstract bool IsTrying { get; }

    /// <summary>Starts anew with the next touch.</summary>
    public void Reset() => Fail();

    internal void Step(IReadOnlyList<TouchPoint> touches, bool blocked)
    {
        if (waits)
        {
            Decide();
            return;
        }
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
                Fail();
            return;
        }
        Read(touches);
    }

    private protected abstract void Restart();

    private protected abstract void Read(IReadOnlyList<TouchPoint> touches);

    private protected void Become(GestureState state)
    {
        if (State == GestureState.Possible && state != GestureState.Failed && MustFailFirst is { } other)
        {
            if (other.IsUnderWay || other.State == GestureState.Ended)
                state = GestureState.Failed;
            else if (other.State == GestureState.Possible && other.IsTrying)
            {
                // What begins will ask again in the next frame; what is over has to be kept in mind.
                waits = state == GestureState.Ended;
                return;
            }
        }
        State = state;
        if (state != GestureState.Failed)
            Updated?.Invoke(this);
    }

    /// <summary>Over, but another gesture had to fail first.</summary>
    void Decide()
    {
        if (MustFailFirst is { State: GestureState.Possible, IsTrying: true })
            return;
        waits = false;
        Become(GestureState.Ended);
    }

    void Fail() => (State, waits) = (GestureState.Failed, false);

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
