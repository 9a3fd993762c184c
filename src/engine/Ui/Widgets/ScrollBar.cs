using System.Numerics;

namespace Zelk.Engine;

/// <summary>A thumb in a track: its length says how much is in view, its place which part. 0 is left or bottom.</summary>
public sealed class ScrollBar : Selectable, IPotentialDrag, IBeginDrag, IDrag
{
    float value = 1;
    float part = 0.2f;
    [NonSerialized]
    float grip;

    public float Value
    {
        get => value;
        set => Set(value, silently: false);
    }

    /// <summary>The part of the whole that is in view, 0 to 1.</summary>
    public float Part
    {
        get => part;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (part == value)
                return;
            part = value;
            Place();
        }
    }

    /// <summary>With 2 or more the value takes only that many places.</summary>
    public int Steps { get; set; }

    public bool Upright { get; set; } = true;

    /// <summary>Its parent is the way that it travels.</summary>
    public RectNode? Thumb { get; set; }

    public EventList<float> OnChanged { get; set; } = new();

    public void SetSilently(float to) => Set(to, silently: true);

    public void OnPotentialDrag(PointerEvent e) => e.UseDragThreshold = false;

    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        if (e.Button != 0 || !TryFind(e.Position, out var at))
            return;
        var (start, length) = ThumbPlace();
        // On the thumb the hand holds it where it is; beside it the thumb comes to the hand.
        if (at < start || at > start + length)
            MoveTo(at - (length / 2));
        grip = at - ThumbPlace().Start;
    }

    public void OnBeginDrag(PointerEvent e)
    {
    }

    public void OnDrag(PointerEvent e)
    {
        if (e.Button == 0 && Interactable && TryFind(e.Position, out var at))
            MoveTo(at - grip);
    }

    /// <summary>Lists follow the control that is selected in them.</summary>
    public override bool IsWalkedTo => false;

    protected internal override void OnEnable()
    {
        base.OnEnable();
        Place();
    }

    void MoveTo(float start)
    {
        var room = 1 - ThumbPlace().Length;
        if (room > 0)
            Value = start / room;
    }

    void Set(float to, bool silently)
    {
        to = Math.Clamp(to, 0, 1);
        if (Steps > 1)
            to = MathF.Round(to * (Steps - 1)) / (Steps - 1);
        if (value == to || float.IsNaN(to))
            return;
        value = to;
        Place();
        if (!silently && SceneObject is { InScene: true })
            OnChanged.Raise(value);
    }

    (float Start, float Length) ThumbPlace()
    {
        var length = Math.Clamp(part, 0.06f, 1);
        return ((1 - length) * value, length);
    }

    bool TryFind(Vector2 screen, out float at)
    {
        at = 0;
        var way = Thumb == null ? null : Thumb.Parent;
        if (way is null || !way.TryGetLocalPoint(screen, out var point))
            return false;
        var place = (point - way.LocalMin) / Vector2.Max(way.Size, Vector2.One);
        at = Upright ? place.Y : place.X;
        return true;
    }

    void Place()
    {
        if (Thumb == null)
            return;
        // With everything in view there is nothing to move, and no track to be seen.
        var moves = part < 0.999f;
        Thumb.SceneObject.Active = moves;
        if (Get<Graphic>() is { } track)
            track.Enabled = moves;
        var (start, length) = ThumbPlace();
        Thumb.AnchorMin = Upright ? new Vector2(0, start) : new Vector2(start, 0);
        Thumb.AnchorMax = Upright ? new Vector2(1, start + length) : new Vector2(start + length, 1);
    }
}
