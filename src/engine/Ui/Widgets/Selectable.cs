namespace Zelk.Engine;

public enum Transition
{
    None,

    /// <summary>All frames and signs of the control take the theme's look for its state.</summary>
    Look,

    /// <summary>The target graphic is tinted.</summary>
    Tint,
}

/// <summary>A control that can be pointed at, pressed, selected and closed off, and that shows it.</summary>
public class Selectable : Component, IPointerEnter, IPointerLeave, IPointerDown, IPointerUp, ISelect, IDeselect
{
    readonly List<IStateLook> looks = [];
    StateColors colors = new();
    bool interactable = true;
    [NonSerialized]
    bool inside;
    [NonSerialized]
    bool pressed;
    [NonSerialized]
    bool hasLooks;

    public bool Interactable
    {
        get => interactable;
        set
        {
            if (interactable == value)
                return;
            interactable = value;
            Refresh();
        }
    }

    public Transition Transition { get; set; } = Transition.Look;

    /// <summary>What a tint colours; none takes the first graphic of the object.</summary>
    public Graphic? Target { get; set; }

    public StateColors Colors
    {
        get => colors;
        set
        {
            colors = value;
            if (IsActive)
                ShowState(Look, instant: false);
        }
    }

    // Where the selection goes from here. Without a link it goes to the nearest control that way.
    public Selectable? Up { get; set; }

    public Selectable? Down { get; set; }

    public Selectable? Left { get; set; }

    public Selectable? Right { get; set; }

    /// <summary>The gamepad leaves the control by its links and by no other way.</summary>
    public bool OnlyLinks { get; set; }

    /// <summary>Off for a control that shows by itself that a gamepad is at it.</summary>
    public bool ShowsFocus { get; set; } = true;

    [field: NonSerialized]
    public FrameState Look { get; private set; }

    /// <summary>Units by which the control is drawn lower.</summary>
    internal float Sunk => Look == FrameState.Pressed && Sinks ? Ui.Theme.PressedSinks : 0;

    protected virtual bool Sinks => false;


    /// <summary>Whether a gamepad finds the control without a link.</summary>
    public virtual bool IsWalkedTo => true;

    /// <summary>All active controls, the oldest first.</summary>
    public static IReadOnlyList<Selectable> All => Ui.System.Selectables;

    public void Select() => Ui.System.Select(SceneObject);

    public virtual void OnPointerEnter(PointerEvent e)
    {
        inside = true;
        Refresh();
    }

    public virtual void OnPointerLeave(PointerEvent e)
    {
        inside = false;
        Refresh();
    }

    public virtual void OnPointerDown(PointerEvent e)
    {
        if (e.Button != 0)
            return;
        pressed = true;
        Refresh();
    }

    public virtual void OnPointerUp(PointerEvent e)
    {
        if (e.Button != 0)
            return;
        pressed = false;
        Refresh();
    }

    public virtual void OnSelect(UiEvent e) => Refresh();

    public virtual void OnDeselect(UiEvent e) => Refresh();

    protected internal override void OnEnable()
    {
        var all = Ui.System.Selectables;
        var at = all.Count;
        while (at > 0 && all[at - 1].Id > Id)
            at--;
        all.Insert(at, this);
        hasLooks = false;
        Look = FindState();
        ShowState(Look, instant: true);
    }

    protected internal override void OnDisable()
    {
        Ui.System.Selectables.Remove(this);
        (inside, pressed) = (false, false);
        if (ReferenceEquals(Ui.System.Selected, SceneObject))
            Ui.System.Select(null);
    }

    /// <summary>The gamepad pushes the control in a way that has no link. True where that did something to it.</summary>
    protected internal virtual bool Push(int step, bool upright) => false;

    /// <summary>Looks at the control's state again and shows it if it changed.</summary>
    protected internal void Refresh()
    {
        var now = FindState();
        if (Look == now)
            return;
        Look = now;
        if (IsActive)
            ShowState(now, instant: false);
    }

    protected virtual FrameState FindState()
    {
        if (!interactable)
            return FrameState.Disabled;
        if (pressed && inside)
            return FrameState.Pressed;
        if (ReferenceEquals(Ui.System.Selected, SceneObject) && Ui.System.ShowsSelection)
            return FrameState.Selected;
        return inside || pressed ? FrameState.Highlighted : FrameState.Normal;
    }

    /// <summary>Changes the control's looks; override it for a transition of your own.</summary>
    protected virtual void ShowState(FrameState state, bool instant)
    {
        if (Transition == Transition.None)
            return;
        FindLooks();
        // Plain pictures have no looks of their own, yet every control must show its state.
        if (Transition == Transition.Tint || looks.Count == 0)
        {
            var target = Target != null ? Target : SceneObject.Get<Graphic>();
            if (target != null)
                target.FadeTint(Colors.Of(state), instant ? 0 : Colors.Fade);
            return;
        }
        foreach (var look in looks)
            if (Alive(look))
                look.Show(state, instant ? 0 : Ui.Theme.StateTime);
    }

    void FindLooks()
    {
        if (hasLooks)
            return;
        hasLooks = true;
        looks.Clear();
        Collect(SceneObject);
    }

    void Collect(SceneObject at)
    {
        foreach (var component in at.Components)
            if (component is IStateLook look)
                looks.Add(look);
        foreach (var child in at.Children)
            if (child.Get<Selectable>() is null)
                Collect(child);
    }
}
