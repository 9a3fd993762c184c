/*
 * Follows the middle of the fingers and begins once it is MinDistance away from its start and
 * moves at MinSpeed or faster. It ends when no finger is left.
 */
using System.Numerics;

namespace Zelk.Engine;

/// <summary>Fingers that move across the screen together.</summary>
public sealed class SwipeGesture : Gesture
{
    Vector2 start;
    bool touching;

    /// <summary>Pixels before it begins.</summary>
    public float MinDistance { get; set; } = 20;

    /// <summary>
    /// Zero by default, which leaves the distance alone to decide.
    /// </summary>
    public float MinSpeed { get; set; }

    public int MostTouches { get; set; } = 1;

    private protected override bool IsTrying => touching;

    private protected override void Restart() => (touching, Velocity) = (false, Vector2.Zero);

    private protected override void Read(IReadOnlyList<TouchPoint> touches)
    {
        if (touches.Count == 0)
        {
            touching = false;
            if (IsUnderWay)
                Become(GestureState.Ended);
            return;
        }
        var focus = Middle(touches);
        // On the first touch Follow gets the very point that Focus holds, so a swipe starts from
        // rest.
        if (!touching)
            (touching, start, Focus, Velocity) = (true, focus, focus, Vector2.Zero);
        Follow(focus, Time.RealDelta);
        // Checked first, so one finger too many fails even a swipe that is under way.
        if (touches.Count > MostTouches)
            Become(GestureState.Failed);
        else if (IsUnderWay)
            Become(GestureState.Executing);
        else if (Vector2.Distance(start, focus) >= MinDistance && Velocity.Length() >= MinSpeed)
            Become(GestureState.Began);
    }
}
