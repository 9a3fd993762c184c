/*
 * Begins once the first finger has stayed within Slack for Seconds, goes on while a finger remains
 * and ends when none is left.
 */
using System.Numerics;

namespace Zelk.Engine;

/// <summary>A finger that stays where it is.</summary>
public sealed class LongPressGesture : Gesture
{
    Vector2 start;
    /// <summary>
    /// Real time at which the touch was first seen; below zero none is being timed.
    /// </summary>
    double since = -1;

    public float Seconds { get; set; } = 0.6f;

    /// <summary>Pixels that the finger may stray before the press counts.</summary>
    public float Slack { get; set; } = 20;

    private protected override bool IsTrying => since >= 0;

    private protected override void Restart() => since = -1;

    private protected override void Read(IReadOnlyList<TouchPoint> touches)
    {
        if (touches.Count == 0)
        {
            if (IsUnderWay)
                Become(GestureState.Ended);
            since = -1;
            return;
        }
        if (since < 0)
            (since, start, Focus) = (Time.RealNow, touches[0].Position, touches[0].Position);
        Follow(touches[0].Position, Time.RealDelta);
        // Slack no longer counts once the press has begun. With the defaults, a touch seen at 10.0
        // begins in the first frame from 10.6 on.
        if (IsUnderWay)
            Become(GestureState.Executing);
        else if (Vector2.Distance(start, Focus) > Slack)
            Become(GestureState.Failed);
        else if (Time.RealNow - since >= Seconds)
            Become(GestureState.Began);
    }
}
