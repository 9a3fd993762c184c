using System.Numerics;

namespace Zelk;

/// <summary>
/// An unseen area whose touches move the camera: their middle pans, their spread zooms, and from three fingers on their
/// angle turns. For add-ons that show the world in a part of the screen; all of it takes gestures already.
/// </summary>
public sealed class CustomInput : PointerArea, IPointerDown, IPointerUp, IPointerLeave, IDrag
{
    readonly Dictionary<int, Vector2> _pointers = [];

    /// <summary>Metres of distance for each pixel of spread.</summary>
    float _distanceScale = 0.03f;

    /// <summary>Where the camera looked when the fingers last changed, and the ground below their middle then.</summary>
    [NonSerialized]
    Vector3 _startPos;

    [NonSerialized]
    Vector3 _startPickPos;

    [NonSerialized]
    Vector2 _centerPoint;

    [NonSerialized]
    (float Spread, float Angle) now;

    /// <summary>The fingers and the camera when several began.</summary>
    [NonSerialized]
    (float Spread, float Angle, float Distance, float Rotation) start;

    [NonSerialized]
    int _count;

    public void OnPointerDown(PointerEvent e) => Take(e);

    public void OnDrag(PointerEvent e) => Take(e);

    public void OnPointerUp(PointerEvent e)
    {
        _pointers.Remove(e.Pointer);
        Follow();
    }

    public void OnPointerLeave(PointerEvent e) => OnPointerUp(e);

    void Take(PointerEvent e)
    {
        _pointers[e.Pointer] = e.Position;
        Follow();
    }

    void Follow()
    {
        var camera = CameraControl.Instance;
        if (_pointers.Count == 0 || camera == null)
        {
            _count = 0;
            return;
        }
        Measure();
        if (_pointers.Count != _count)
        {
            Begin(camera);
            _count = _pointers.Count;
        }
        if (GroundAt(_centerPoint) is { } ground)
        {
            var moved = _startPos - (ground - _startPickPos);
            camera.Position = moved with { Y = camera.Position.Y };
        }
        if (_count <= 1)
            return;
        camera.Rotation = start.Rotation + (now.Angle - start.Angle);
        camera.Distance = start.Distance + (_distanceScale * (now.Spread - start.Spread));
    }

    void Measure()
    {
        _centerPoint = Vector2.Zero;
        foreach (var at in _pointers.Values)
            _centerPoint += at / _pointers.Count;
        now = default;
        foreach (var at in _pointers.Values)
        {
            var way = at - _centerPoint;
            now = (now.Spread + (way.Length() / _pointers.Count), now.Angle + (Maths.Angle(way, Vector2.UnitX) / _pointers.Count));
        }
    }

    /// <summary>From here on, so that a lifted finger makes no jump.</summary>
    void Begin(CameraControl camera)
    {
        _startPos = camera.Position;
        if (GroundAt(_centerPoint) is { } ground)
            _startPickPos = ground;
        if (_pointers.Count > 1 && _count < 2)
            start = (now.Spread, now.Angle, camera.Distance, camera.Rotation);
    }

    /// <summary>On level ground below the camera, whose own place doesn't count.</summary>
    static Vector3? GroundAt(Vector2 screen)
    {
        if (!Camera.Main.Exists(out var camera))
            return null;
        var ray = camera.ScreenToRay(screen);
        return ray.Direction.Y >= 0 ? null : ray.Direction * (-ray.Origin.Y / ray.Direction.Y);
    }
}
