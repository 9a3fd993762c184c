using System.Numerics;

namespace Zelk;

/// <summary>Hands a drag that goes up or down from a control to the list around it. For controls of add-ons that take drags themselves; buttons let them pass.</summary>
public sealed class UIScrollDispatcher : Component, IDrag
{
    const float DISTANCE_THRESHOLD = 25;
    const float COS_ANGLE_TOLERANCE = 0.5f;

    ScrollView? _scrollRect;

    /// <summary>Pixels, squared.</summary>
    float _distanceThreshold = DISTANCE_THRESHOLD;

    float _cosAngleTollerance = COS_ANGLE_TOLERANCE;

    /// <summary>The control hears no more of the gesture then.</summary>
    bool _disallowSimultaneousHandling = true;

    public void OnDrag(PointerEvent e)
    {
        if (_scrollRect == null || e.Step == Vector2.Zero || Vector2.DistanceSquared(e.Position, e.PressPosition) < _distanceThreshold
            || MathF.Abs(Vector2.Normalize(e.Step).X) >= _cosAngleTollerance)
            return;
        if (_disallowSimultaneousHandling)
            e.Dragged = _scrollRect.SceneObject;
        _scrollRect.OnBeginDrag(e);
        _scrollRect.OnDrag(e);
    }
}
