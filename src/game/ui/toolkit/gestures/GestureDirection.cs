using System.Numerics;

namespace Zelk;

/// <summary>What a finger on a list wants: to scroll it, or to move something sideways. Decided once a gesture.</summary>
static class GestureDirection
{
    /// <summary>Pixels, squared.</summary>
    public const float DISTANCE_THRESHOLD = 25;

    /// <summary>How level a gesture must be to go sideways.</summary>
    public const float COS_ANGLE_SWIPE_TOLERANCE = 0.6f;

    /// <summary>None while the finger has hardly moved.</summary>
    public static bool? IsSideways(PointerEvent e)
    {
        var way = e.Position - e.PressPosition;
        return way.LengthSquared() <= DISTANCE_THRESHOLD ? null : MathF.Abs(Vector2.Normalize(way).X) > COS_ANGLE_SWIPE_TOLERANCE;
    }
}
