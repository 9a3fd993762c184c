using System.Numerics;

namespace Zelk.Engine;

/// <summary>
/// A button that opens a list to choose from. The list is a copy of its switched-off child <see cref="Pattern"/>,
/// whose first toggle is the pattern of an entry; while open it is an active child named "Dropdown List". With a
/// scroll view on the pattern, a list longer than the screen has room for scrolls.
/// </summary>
public class DropDown : Selectable, IPointerClick, ISubmit
{
    public const string ListName = "Dropdown List";

    const int ListOrder = 30000;

    /// <summary>Units that a list keeps away from the edges of the screen.</summary>
    const float ScreenMargin = 8;

    int value;
    [NonSerialized]
    SceneObject? list;

    public List<string> Options { get; set; } = [];

    /// <summary>The place of the chosen option; -1 for none.</summary>
    public int Value
    {
        get => value;
        set => Set(value, silently: false);
    }

    public SceneObject? Pattern { get; set; }

    /// <summary>Shows the chosen option.</summary>
    public Label? Caption { get; set; }

    public EventList<int> OnChanged { get; set; } = new();

    public bool IsOpen => list != null;

    protected override bool Sinks => true;

    public void SetSilently(int to) => Set(to, silently: true);

    /// <summary>Shows the chosen option again, after the options changed.</summary>
    public void RefreshCaption()
    {
        if (Caption != null)
            Caption.Text = value >= 0 && value < Options.Count ? Options[value] : "";
    }

    public void OnPointerClick(PointerEvent e)
    {
        if (e.Button == 0)
            Open();
    }

    public void OnSubmit(UiEvent e) => Open();

    public void Open()
    {
        if (list != null || !Interactable || !IsActive || Pattern == null)
            return;
        list = Pattern.Copy(SceneObject);
        list.Name = ListName;
        // Above everything, with a catcher over the whole screen below it: a press beside the list closes it.
        var canvas = list.GetOrAdd<Canvas>();
        canvas.Order = ListOrder;
        AddCatcher(list);
        var chosen = AddEntries(list);
        list.Active = true;
        Place(RectNode.Of(list)!, list.Get<ScrollView>());
        Refresh();
        if (chosen != null)
            chosen.Select();
    }

    public void Close()
    {
        if (list == null)
            return;
        // The selection comes back while the list can still be seen: whoever listens tells a choice from a first selection.
        if (IsActive && Ui.Selected is { } selected && selected.IsBelow(list))
            Select();
        list.Active = false;
        list.DetachAndDestroy();
        list = null;
        Refresh();
    }

    protected internal override void OnEnable()
    {
        base.OnEnable();
        RefreshCaption();
    }

    protected internal override void OnDisable()
    {
        base.OnDisable();
        Close();
    }

    protected override FrameState FindState() => list != null ? FrameState.Selected : base.FindState();

    void Set(int to, bool silently)
    {
        // While a template is read the options may still be on their way.
        var reading = SceneObject is not { InScene: true };
        if (!reading)
            to = Maths.Clamp(to, -1, Math.Max(0, Options.Count - 1));
        if (value == to)
            return;
        value = to;
        if (reading)
            return;
        RefreshCaption();
        if (!silently)
            OnChanged.Raise(value);
    }

    void AddCatcher(SceneObject under)
    {
        var catcher = new SceneObject("Outside", under) { SiblingIndex = 0 };
        catcher.Add<RectNode>().SizeDelta = new Vector2(20000);
        catcher.Add<LayoutItem>().Ignore = true;
        catcher.Add<PointerArea>();
        catcher.Add<EventTriggers>().Add(UiEventKind.PointerDown, _ => Close());
    }

    /// <summary>Gives the entry that is chosen now. The gamepad walks from one to the next.</summary>
    Toggle? AddEntries(SceneObject under)
    {
        if (under.GetInChildren<Toggle>(inactiveToo: true) is not { } pattern)
            return null;
        var (before, chosen) = (default(Toggle), default(Toggle));
        for (var i = 0; i < Options.Count; i++)
        {
            var entry = pattern.SceneObject.Copy();
            entry.Name = Options[i];
            entry.Active = true;
            if (entry.GetInChildren<Label>(inactiveToo: true) is { } label)
                label.Text = Options[i];
            var (toggle, place) = (entry.Get<Toggle>()!, i);
            toggle.SetSilently(i == value);
            toggle.OnChanged.Add(_ => Choose(place));
            (toggle.Up, toggle.OnlyLinks) = (before, true);
            if (before is not null)
                before.Down = toggle;
            (before, chosen) = (toggle, i == value ? toggle : chosen);
        }
        pattern.SceneObject.DetachAndDestroy();
        return chosen ?? before;
    }

    void Choose(int place)
    {
        Close();
        Value = place;
    }

    /// <summary>Opens upwards where there is more room than below.</summary>
    void Place(RectNode rect, ScrollView? view)
    {
        rect.RebuildLayout();
        Span<Vector3> corners = stackalloc Vector3[4];
        RectNode.Of(SceneObject)!.GetCorners(corners);
        var scale = MathF.Max(SceneObject.WorldScale.Y, 0.01f);
        var gap = MathF.Abs(rect.AnchoredPosition.Y) + ScreenMargin;
        var below = (corners[0].Y / scale) - gap;
        var above = ((App.Current.Host.ScreenSize.Y - corners[1].Y) / scale) - gap;
        var height = view is { Content: { } content, ViewPort: { } port } ? content.Size.Y + rect.Size.Y - port.Size.Y : rect.Size.Y;
        if (height > below && above > below)
        {
            rect.Pivot = rect.Pivot with { Y = 0 };
            rect.AnchorMin = rect.AnchorMin with { Y = 1 };
            rect.AnchorMax = rect.AnchorMax with { Y = 1 };
            rect.AnchoredPosition = rect.AnchoredPosition with { Y = -rect.AnchoredPosition.Y };
        }
        if (view == null)
            return;
        var room = MathF.Max(MathF.Max(below, above), 0);
        rect.SetHeight(MathF.Min(height, room));
        if (view.VerticalBar is { } bar)
            bar.SceneObject.Active = height > room;
        if (height > room && Options.Count > 1)
            view.VerticalPosition = 1 - ((float)Math.Max(value, 0) / (Options.Count - 1));
    }
}
