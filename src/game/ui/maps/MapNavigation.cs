using System.Numerics;
using static Zelk.InputManager;

namespace Zelk;

/// <summary>Moves a map with one pointer, enlarges it with two, and sends the player where it is tapped. A gamepad moves and enlarges it as it does the view.</summary>
public class MapNavigation : Component, IDrag, IPointerDown, IPointerUp, IPointerClick
{
    /// <summary>Units a second, for a stick that reaches 0.3 at its end.</summary>
    const float StickSpeed = 2400;

    readonly Dictionary<int, Vector2> _pointers = [];

    MapView _mapView = null!;
    bool _canPlayerNavigate = true;

    [NonSerialized]
    Vector2 _centerPos;

    [NonSerialized]
    float _midLength;

    [NonSerialized]
    RectNode _rectTransform = null!;

    /// <summary>A tap has sent the player on the way.</summary>
    public EventList OnDestinnationChanged { get; private set; } = new();

    public void TogglePlayerNavigation(bool enable) => _canPlayerNavigate = enable;

    public virtual void OnDrag(PointerEvent e)
    {
        if (!_pointers.ContainsKey(e.Pointer))
            return;
        var (center, length) = (_centerPos, _midLength);
        Place(e);
        _mapView.Position += _centerPos - center;
        if (length > 0)
            _mapView.Zoom *= _midLength / length;
    }

    public virtual void OnPointerDown(PointerEvent e) => Place(e);

    public virtual void OnPointerUp(PointerEvent e)
    {
        _pointers.Remove(e.Pointer);
        Measure();
    }

    public virtual void OnPointerClick(PointerEvent e)
    {
        if (_canPlayerNavigate && _pointers.Count == 0 && !e.Dragging && MapPictures.Walk(_mapView.GetNormalizedPosition(e.Position)))
            OnDestinnationChanged.Raise();
    }

    protected override void OnStep()
    {
        var push = new Vector2(GetAxis(GamepadAxis.RightStickX), GetAxis(GamepadAxis.RightStickY));
        if (push != Vector2.Zero)
            _mapView.Position -= push * StickSpeed * Time.RealDelta;
        var closer = GetAxis(GamepadAxis.TriggerL, GamepadAxis.TriggerR);
        if (closer != 0)
            _mapView.Zoom *= MathF.Exp(closer * Time.RealDelta);
    }

    protected override void OnCreate() => _rectTransform = Get<RectNode>()!;

    /// <summary>Whoever held the map when it was shut has let go by the time it opens again.</summary>
    protected override void OnDisable()
    {
        _pointers.Clear();
        Measure();
    }

    void Place(PointerEvent e)
    {
        if (_rectTransform.TryGetLocalPoint(e.Position, out var point))
            _pointers[e.Pointer] = point;
        Measure();
    }

    void Measure()
    {
        (_centerPos, _midLength) = (Vector2.Zero, 0);
        foreach (var point in _pointers.Values)
            _centerPos += point / _pointers.Count;
        foreach (var point in _pointers.Values)
            _midLength += Vector2.Distance(point, _centerPos) / _pointers.Count;
    }
}
