using System.Numerics;

namespace Zelk.Engine;

/// <summary>A value set by a handle on a track. The handle's parent is the way that it travels.</summary>
public class Slider : Selectable, IPotentialDrag, IDrag
{
    const int PushesAcross = 20;

    /// <summary>Pushes that follow each other within so many seconds come of a stick that is held.</summary>
    const double HoldGap = 0.3;

    const int PushesToDouble = 5;

    float min;
    float max = 1;
    float value;
    bool whole;
    [NonSerialized]
    int held;
    [NonSerialized]
    int heldWay;
    [NonSerialized]
    double heldAt;

    public float Min
    {
        get => min;
        set
        {
            min = value;
            Value = this.value;
        }
    }

    public float Max
    {
        get => max;
        set
        {
            max = value;
            Value = this.value;
        }
    }

    /// <summary>Whole numbers only.</summary>
    public bool Whole
    {
        get => whole;
        set
        {
            whole = value;
            Value = this.value;
        }
    }

    public float Value
    {
        get => Fit(value);
        set => Set(value, silently: false);
    }

    /// <summary>The value as a part of the range, 0 to 1.</summary>
    public float Relative
    {
        get => Maths.InverseLerp(min, max, Value);
        set => Value = Maths.Lerp(min, max, value);
    }

    public bool Upright { get; set; }

    /// <summary>Reaches from its parent's start to the value.</summary>
    public RectNode? Fill { get; set; }

    public RectNode? Handle { get; set; }

    public EventList<float> OnChanged { get; set; } = new();

    public void SetSilently(float to) => Set(to, silently: true);

    public void OnPotentialDrag(PointerEvent e) => e.UseDragThreshold = false;

    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        Follow(e);
    }

    public void OnDrag(PointerEvent e) => Follow(e);

    protected internal override bool Push(int step, bool upright)
    {
        if (upright != Upright || !Interactable)
            return false;
        Value += step * (whole ? Hurry(step) : (max - min) / PushesAcross);
        return true;
    }

    /// <summary>A stick that is held takes larger and larger steps over a long way.</summary>
    int Hurry(int step)
    {
        held = step == heldWay && Time.RealNow - heldAt < HoldGap ? held + 1 : 0;
        (heldWay, heldAt) = (step, Time.RealNow);
        return Math.Clamp(1 << Math.Min(held / PushesToDouble, 20), 1, Math.Max((int)((max - min) / PushesAcross), 1));
    }

    protected internal override void OnEnable()
    {
        base.OnEnable();
        Place();
    }

    void Follow(PointerEvent e)
    {
        if (e.Button != 0 || !Interactable || !IsActive)
            return;
        var way = Handle != null ? Handle.Parent : RectNode.Of(SceneObject);
        if (way is null || !way.TryGetLocalPoint(e.Position, out var point))
            return;
        var part = (point - way.LocalMin) / Vector2.Max(way.Size, Vector2.One);
        Relative = Upright ? part.Y : part.X;
    }

    void Set(float to, bool silently)
    {
        // While a template is read the limits may still be on their way.
        if (SceneObject is not { InScene: true })
        {
            value = to;
            return;
        }
        to = Fit(to);
        if (value == to || float.IsNaN(to))
            return;
        value = to;
        Place();
        if (!silently)
            OnChanged.Raise(value);
    }

    // Inverted limits are borne: the lower one wins.
    float Fit(float x) => Maths.Clamp(whole ? MathF.Round(x) : x, min, max);

    void Place()
    {
        var at = Relative;
        if (Fill != null)
            Fill.AnchorMax = Upright ? Fill.AnchorMax with { Y = at } : Fill.AnchorMax with { X = at };
        if (Handle == null)
            return;
        Handle.AnchorMin = Upright ? Handle.AnchorMin with { Y = at } : Handle.AnchorMin with { X = at };
        Handle.AnchorMax = Upright ? Handle.AnchorMax with { Y = at } : Handle.AnchorMax with { X = at };
    }
}
