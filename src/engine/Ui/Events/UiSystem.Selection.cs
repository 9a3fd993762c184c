namespace Zelk.Engine;

public sealed partial class UiSystem
{
    readonly UiEvent selection = new();
    SceneObject? selected;
    bool showsSelection;

    public SceneObject? Selected => selected == null ? null : selected;

    /// <summary>All controls that could be selected now, the oldest first.</summary>
    internal List<Selectable> Selectables { get; } = [];

    /// <summary>Whether the selected look shows: only for players with a gamepad in their hands.</summary>
    public bool ShowsSelection
    {
        get => showsSelection;
        set
        {
            if (showsSelection == value)
                return;
            showsSelection = value;
            if (Selected?.Get<Selectable>() is { } control)
                control.Refresh();
        }
    }

    public void Select(SceneObject? to)
    {
        if (to == null)
            to = null;
        var old = Selected;
        if (ReferenceEquals(old, to))
            return;
        selected = to;
        selection.Selected = to;
        EventRoute.Send(old, UiEventKind.Deselect, selection);
        EventRoute.Send(to, UiEventKind.Select, selection);
    }

    public void Submit()
    {
        selection.Selected = Selected;
        selection.Used = false;
        EventRoute.Send(Selected, UiEventKind.Submit, selection);
    }

    /// <summary>The mouse selects fields only; a press elsewhere ends the typing.</summary>
    internal void PointerPressed(SceneObject? hit)
    {
        if (Selected?.Get<InputField>() is { } field && (hit is null || !hit.IsBelow(field.SceneObject)))
            Select(null);
    }
}
