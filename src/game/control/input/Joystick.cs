/*
 * Turns a finger's drag or a gamepad's push into a direction for listeners. Both go through Tilt,
 * which limits the axes, lets HandleInput apply dead zone and rim, moves the handle and wakes the
 * stick. OnStep then raises OnChange in each frame with a direction, scaled by a growing speed.
 * LetGo centres the stick and raises OnChange once with zero, so that listeners learn of the end.
 */
using System.Numerics;

namespace Zelk;

/// <summary>A stick on a touch screen. A gamepad tilts it too.</summary>
public partial class Joystick : Component, IPointerDown, IDrag, IPointerUp, IEndDrag
{
    /// <summary>Full speed comes in two thirds of a second.</summary>
    public float Accel = 1.5f;

    RectNode? background;
    RectNode? handle;

    /// <summary>-1 to 1 on each axis.</summary>
    [NonSerialized]
    Vector2 input;

    [NonSerialized]
    bool _dragging;

    /// <summary>What was last told as a change.</summary>
    [NonSerialized]
    Vector2 _prevPos;

    [NonSerialized]
    float _speed;

    /// <summary>How far the handle goes, as a share of the background's radius.</summary>
    public float HandleRange { get; set; } = 1;

    /// <summary>Less than this counts as nothing.</summary>
    public float DeadZone { get; set; }

    public AxisOptions AxisOptions { get; set; }

    public bool SnapX { get; set; }

    public bool SnapY { get; set; }

    public EventList<Vector2> OnChange { get; } = new();

    public float Horizontal => SnapX ? Snap(input.X, upright: false) : input.X;

    public float Vertical => SnapY ? Snap(input.Y, upright: true) : input.Y;

    public Vector2 Direction => new(Horizontal, Vertical);

    public bool HaveActivity => Direction != Vector2.Zero;

    public void Reset()
    {
        input = Vector2.Zero;
        if (handle != null)
            handle.AnchoredPosition = Vector2.Zero;
    }

    public virtual void OnPointerDown(PointerEvent e)
    {
        e.UseDragThreshold = false;
        _dragging = true;
        OnDrag(e);
    }

    public virtual void OnDrag(PointerEvent e)
    {
        // LetGo clears the flag, so drags that still arrive afterwards tilt nothing until the next
        // press.
        if (!_dragging || background == null)
            return;
        var middle = background.SceneObject.Position;
        // With a size of 200 and a scale of 1.5 the radius is 150, and a touch 75 to the right
        // gives X 0.5. The floor of one prevents a division by zero.
        var radius = background.Size / 2 * background.SceneObject.WorldScale.X;
        Tilt((e.Position - new Vector2(middle.X, middle.Y)) / Vector2.Max(radius, Vector2.One));
    }

    public virtual void OnPointerUp(PointerEvent e) => LetGo();

    public virtual void OnEndDrag(PointerEvent e) => _dragging = false;

    /// <summary>Pushes the stick there; more than 1 is no farther.</summary>
    public void Tilt(Vector2 to)
    {
        input = AxisOptions switch
        {
            AxisOptions.Horizontal => to with { Y = 0 },
            AxisOptions.Vertical => to with { X = 0 },
            AxisOptions.BothFixed => MathF.Abs(to.X) <= MathF.Abs(to.Y) ? to with { X = 0 } : to with { Y = 0 },
            _ => to,
        };
        var length = input.Length();
        // The result comes back through the input field, so the handle has to be placed after this
        // call.
        HandleInput(length, length > 0 ? input / length : Vector2.Zero);
        if (handle != null && background != null)
            handle.AnchoredPosition = input * (background.Size / 2) * HandleRange;
        // Compares the snapped direction, so moves within one snapped sector are no change.
        if (Vector2.DistanceSquared(Direction, _prevPos) < 1e-10f)
            return;
        if (!IsActive)
            SetActivated(true);
        _prevPos = Direction;
        if (Game.World.cameraControl.Exists(out var camera))
            camera._trackingDelay = false;
    }

    public void LetGo()
    {
        _dragging = false;
        Reset();
        OnChange.Raise(Direction);
    }

    /// <summary>
    /// With no dead zone (0.3, 0.4) stays as it is, while (3, 4) becomes (0.6, 0.8). An override
    /// must write input itself.
    /// </summary>
    protected virtual void HandleInput(float magnitude, Vector2 normalised)
    {
        if (magnitude <= DeadZone)
            input = Vector2.Zero;
        else if (magnitude > 1)
            input = normalised;
    }

    protected override void OnStart()
    {
        (HandleRange, DeadZone) = (MathF.Abs(HandleRange), MathF.Abs(DeadZone));
        if (background != null)
            background.Pivot = new Vector2(0.5f);
        if (handle != null)
            handle.AnchorMin = handle.AnchorMax = handle.Pivot = new Vector2(0.5f);
    }

    protected override void OnStep()
    {
        if (!HaveActivity)
        {
            // Each new push starts slowly again.
            _speed = 0;
            WaitForDeactivation();
            return;
        }
        _speed = MathF.Min(1, _speed + (Accel * Time.Delta));
        StopWaiting();
        OnChange.Raise(Direction * _speed);
    }

    /// <summary>To -1, 0 or 1; with both axes in play each has its share of the circle.</summary>
    float Snap(float value, bool upright)
    {
        if (value == 0 || AxisOptions != AxisOptions.Both)
            return MathF.Sign(value);
        var angle = Maths.Angle(input, Vector2.UnitY);
        // Between 22.5 and 67.5 degrees from an axis both count, which makes eight directions:
        // (0.6, 0.8) lies about 37 degrees from up and gives (1, 1), (0.2, 0.9) about 13 and gives
        // (0, 1).
        var counts = upright ? angle is <= 67.5f or >= 112.5f : angle is >= 22.5f and <= 157.5f;
        return counts ? MathF.Sign(value) : 0;
    }
}
