/*
 * Moves Content within the view by drag, wheel and scroll bars. Pointer events set the position at
 * once, a drag only between OnBeginDrag and OnEndDrag, while OnAfterStep does what takes time: it
 * measures the speed of a drag, or lets Settle glide the content on and bring it back from beyond
 * its ends. The velocity is shared: a drag builds it up, the glide uses it up, and a press, the
 * wheel or disabling clears it.
 */
using System.Numerics;

namespace Zelk.Engine;

/// <summary>
/// Shows a part of a larger content that wheel, drags and scroll bars move. Dragged beyond its ends the content
/// resists and comes back. Put a <see cref="Clip"/> on the view port.
/// </summary>
public partial class ScrollView : Component, IPotentialDrag, IBeginDrag, IDrag, IEndDrag, IWheel
{
    const float WheelStep = 60;
    const float ReturnTime = 0.1f;

    /// <summary>What is left of the speed after a second.</summary>
    const float Slide = 0.135f;

    ScrollBar? upright;
    ScrollBar? level;
    [NonSerialized]
    bool dragging;
    [NonSerialized]
    Vector2 grip;
    [NonSerialized]
    Vector2 velocity;
    [NonSerialized]
    Vector2 lastPosition;
    [NonSerialized]
    Vector2 lastRelative = new(float.NaN);

    public RectNode? Content { get; set; }

    /// <summary>The hole through which the content is seen; none takes the object's own rectangle.</summary>
    public RectNode? ViewPort { get; set; }

    public bool Vertical { get; set; } = true;

    public bool Horizontal { get; set; }

    public ScrollBar? VerticalBar
    {
        get => upright == null ? null : upright;
        set => Exchange(ref upright, value, FollowVerticalBar);
    }

    public ScrollBar? HorizontalBar
    {
        get => level == null ? null : level;
        set => Exchange(ref level, value, FollowHorizontalBar);
    }

    /// <summary>Told the relative position whenever it changed.</summary>
    public EventList<Vector2> OnChanged { get; set; } = new();

    /// <summary>Units a second.</summary>
    public Vector2 Velocity
    {
        get => velocity;
        set => velocity = value;
    }

    public void Stop() => velocity = Vector2.Zero;

    public void OnPotentialDrag(PointerEvent e)
    {
        if (e.Button == 0)
            Stop();
    }

    public void OnBeginDrag(PointerEvent e)
    {
        if (e.Button != 0 || !IsActive || Content == null || !View.TryGetLocalPoint(e.Position, out var point))
            return;
        dragging = true;
        // The offset from pointer to content stays fixed for the whole drag: content at 100 and
        // pointer at 30 give 70, so a pointer at 45 wants the content at 115.
        grip = ContentPosition - point;
    }

    public void OnDrag(PointerEvent e)
    {
        if (e.Button != 0 || !dragging || Content == null || !View.TryGetLocalPoint(e.Position, out var point))
            return;
        var wanted = point + grip;
        var beyond = Beyond(wanted);
        // The further beyond its end, the harder the content moves.
        MoveTo(wanted - beyond + new Vector2(Resist(beyond.X, View.Size.X), Resist(beyond.Y, View.Size.Y)));
    }

    public void OnEndDrag(PointerEvent e)
    {
        // The velocity is left as it is, and the next OnAfterStep glides on with it.
        if (e.Button == 0)
            dragging = false;
    }

    public void OnWheel(PointerEvent e)
    {
        if (!IsActive || Content == null)
            return;
        Ui.System.Layouts.Run();
        // Where only the horizontal way is open, a plain wheel moves the content sideways: a wheel
        // of (0, 1) becomes (-1, 0), which is 60 units to the left.
        var step = Vertical ? new Vector2(e.Wheel.X, -e.Wheel.Y) : new Vector2(e.Wheel.X - e.Wheel.Y, 0);
        var wanted = ContentPosition + (step * WheelStep);
        Stop();
        MoveTo(wanted - Beyond(wanted));
        Report();
    }

    protected internal override void Attached() => SceneObject.GetOrAdd<RectNode>();

    protected internal override void OnEnable()
    {
        if (VerticalBar is { } one)
            one.OnChanged.Add(FollowVerticalBar);
        if (HorizontalBar is { } other)
            other.OnChanged.Add(FollowHorizontalBar);
    }

    protected internal override void OnDisable()
    {
        if (VerticalBar is { } one)
            one.OnChanged.Remove(FollowVerticalBar);
        if (HorizontalBar is { } other)
            other.OnChanged.Remove(FollowHorizontalBar);
        dragging = false;
        Stop();
    }

    protected internal override void OnAfterStep()
    {
        if (Content == null)
            return;
        var delta = Time.RealDelta;
        var now = ContentPosition;
        if (dragging)
        {
            // Blends in the newest speed by ten times the delta, a fifth at 0.02 s, so one jerk
            // counts little and holding still before letting go lets the glide die down. A delta
            // of zero would divide by zero.
            if (delta > 0)
                velocity = Vector2.Lerp(velocity, (now - lastPosition) / delta, Math.Clamp(delta * 10, 0, 1));
        }
        else
            Settle(now, delta);
        lastPosition = ContentPosition;
        Report();
    }

    void Settle(Vector2 now, float delta)
    {
        var beyond = Beyond(now);
        if (beyond == Vector2.Zero && velocity == Vector2.Zero)
            return;
        var x = Settle(now.X, beyond.X, ref velocity.X, delta);
        var y = Settle(now.Y, beyond.Y, ref velocity.Y, delta);
        MoveTo(new Vector2(x, y));
    }

    static float Settle(float now, float beyond, ref float speed, float delta)
    {
        // Beyond an end the glide gives way to the return: at 130 with 30 beyond, the goal is 100,
        // and within 0.2 of it the content snaps there and loses its speed.
        if (beyond != 0)
        {
            var next = Maths.Damp(now, now - beyond, ref speed, ReturnTime, delta);
            if (MathF.Abs(next - (now - beyond)) > 0.2f)
                return next;
            speed = 0;
            return now - beyond;
        }
        // The power makes the slowing independent of the step's length: 1000 units a second become
        // 135 after one second. The cut below 1 is needed because the decay alone would not reach
        // zero.
        speed *= MathF.Pow(Slide, delta);
        if (MathF.Abs(speed) < 1)
            speed = 0;
        return now + (speed * delta);
    }

    /// <summary>
    /// The result nears the view's size but stays below it: 100 beyond in a view of 200 gives about
    /// 43.
    /// </summary>
    static float Resist(float beyond, float size) =>
        beyond == 0 || size <= 0 ? 0 : (1 - (1 / ((MathF.Abs(beyond) * 0.55f / size) + 1))) * size * MathF.Sign(beyond);

    /// <summary>
    /// A bar is listened to only while this is active. OnEnable adds the listener for a bar set
    /// earlier, so adding it here while inactive would make it listen twice.
    /// </summary>
    void Exchange(ref ScrollBar? field, ScrollBar? to, Action<float> follow)
    {
        if (field != null && IsActive)
            field.OnChanged.Remove(follow);
        field = to;
        if (field != null && IsActive)
            field.OnChanged.Add(follow);
    }
}
