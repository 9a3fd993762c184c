using System.Numerics;

namespace Zelk.Engine;

/// <summary>Two fingers against each other: what scaling and turning share.</summary>
public abstract class PinchGesture : Gesture
{
    bool touching;

    private protected Vector2 Span { get; private set; }

    private protected sealed override bool IsTrying => touching;

    private protected sealed override void Restart() => touching = false;

    private protected sealed override void Read(IReadOnlyList<TouchPoint> touches)
    {
        if (touches.Count != 2)
        {
            touching = false;
            if (!IsUnderWay)
                return;
            // The last step was told already; the end itself moves nothing.
            Measure(Span, Span);
            Become(GestureState.Ended);
            return;
        }
        var span = touches[1].Position - touches[0].Position;
        if (!touching)
        {
            (touching, Span, Focus) = (true, span, Middle(touches));
            Start();
            return;
        }
        Follow(Middle(touches), Time.RealDelta);
        var enough = Measure(Span, span);
        Span = span;
        if (IsUnderWay)
            Become(GestureState.Executing);
        else if (enough)
            Become(GestureState.Began);
    }

    private protected abstract void Start();

    /// <summary>Takes the step from one span to the next; true when the gesture has gone far enough to begin.</summary>
    private protected abstract bool Measure(Vector2 from, Vector2 to);
}

public sealed class ScaleGesture : PinchGesture
{
    float total;

    /// <summary>How much the fingers' distance grew since the last frame: 1 is not at all.</summary>
    public float Multiplier { get; private set; } = 1;

    /// <summary>The part by which the distance has to change before it begins.</summary>
    public float Threshold { get; set; } = 0.1f;

    /// <summary>1 follows the fingers, less is slower.</summary>
    public float Speed { get; set; } = 1;

    private protected override void Start() => total = 1;

    private protected override bool Measure(Vector2 from, Vector2 to)
    {
        var step = from.Length() < 1 ? 1 : to.Length() / from.Length();
        total *= step;
        Multiplier = 1 + ((step - 1) * Speed);
        return MathF.Abs(total - 1) >= Threshold;
    }
}

public sealed class RotateGesture : PinchGesture
{
    float total;

    /// <summary>Degrees since the last frame, counted against the clock.</summary>
    public float Turned { get; private set; }

    /// <summary>Degrees before it begins.</summary>
    public float Threshold { get; set; } = 3;

    private protected override void Start() => total = 0;

    private protected override bool Measure(Vector2 from, Vector2 to)
    {
        Turned = Maths.DeltaAngle(Angle(from), Angle(to));
        total += Turned;
        return MathF.Abs(total) >= Threshold;
    }

    static float Angle(Vector2 span) => MathF.Atan2(span.Y, span.X) * 180 / MathF.PI;
}
