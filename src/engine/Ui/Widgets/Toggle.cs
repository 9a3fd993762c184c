using System.Numerics;

namespace Zelk.Engine;

/// <summary>A control that is on or off: a switch, a tick box, a tab.</summary>
public class Toggle : Selectable, IPointerClick, ISubmit
{
    bool isOn;
    ToggleGroup? group;
    [NonSerialized]
    float knobAt;

    /// <summary>Setting another value tells the listeners; see <see cref="SetSilently"/>.</summary>
    public bool IsOn
    {
        get => isOn;
        set => Set(value, silently: false);
    }

    public ToggleGroup? Group
    {
        get => group;
        set
        {
            if (group != null)
                group.Leave(this);
            group = value;
            if (group == null || SceneObject is not { InScene: true })
                return;
            group.Join(this);
            if (isOn)
                group.SwitchedOn(this, silently: false);
        }
    }

    /// <summary>Shown only while the toggle is on.</summary>
    public Graphic? Mark { get; set; }

    /// <summary>Slides from its parent's left end to the right one.</summary>
    public RectNode? Knob { get; set; }

    public EventList<bool> OnChanged { get; set; } = new();

    public void SetSilently(bool value) => Set(value, silently: true);

    public virtual void OnPointerClick(PointerEvent e)
    {
        if (e.Button == 0)
            Switch();
    }

    public virtual void OnSubmit(UiEvent e) => Switch();

    internal void Set(bool value, bool silently)
    {
        if (isOn == value)
            return;
        isOn = value;
        if (SceneObject is not { InScene: true })
            return;
        // The old one of a group speaks first: its listeners clear what those of the new one fill.
        if (value && group != null)
        {
            group.Join(this);
            group.SwitchedOn(this, silently);
        }
        Refresh();
        ShowMark();
        if (!silently)
            OnChanged.Raise(isOn);
    }

    protected internal override void OnCreate()
    {
        // A window may be told which of its tabs to show before it is ever seen: that one has joined and stays.
        if (group != null && group.Join(this) && isOn && group.GetOn().Count > 1)
            IsOn = false;
    }

    protected internal override void OnEnable()
    {
        base.OnEnable();
        knobAt = isOn ? 1 : 0;
        ShowMark();
        PlaceKnob();
    }

    protected internal override void OnDisable()
    {
        base.OnDisable();
        knobAt = isOn ? 1 : 0;
        PlaceKnob();
    }

    protected internal override void OnStep()
    {
        var goal = isOn ? 1 : 0;
        if (knobAt == goal)
            return;
        knobAt = Maths.Toward(knobAt, goal, Time.RealDelta / MathF.Max(0.01f, Ui.Theme.StateTime));
        PlaceKnob();
    }

    protected internal override void OnDestroy()
    {
        if (group != null)
            group.Leave(this);
    }

    protected override FrameState FindState()
    {
        var state = base.FindState();
        if (state == FrameState.Disabled)
            return state;
        // Selected means "on" here; a gamepad at a switch that is off must not look the same.
        return isOn ? FrameState.Selected : state == FrameState.Selected ? FrameState.Highlighted : state;
    }

    void Switch()
    {
        if (!Interactable || !IsActive || (isOn && group is { AllowAllOff: false, IsDestroyed: false }))
            return;
        IsOn = !isOn;
    }

    void ShowMark()
    {
        if (Mark != null)
            Mark.Enabled = isOn;
    }

    void PlaceKnob()
    {
        if (Knob == null)
            return;
        Knob.AnchorMin = Knob.AnchorMin with { X = knobAt };
        Knob.AnchorMax = Knob.AnchorMax with { X = knobAt };
        Knob.Pivot = new Vector2(knobAt, Knob.Pivot.Y);
    }
}
