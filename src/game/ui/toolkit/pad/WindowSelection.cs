namespace Zelk;

/// <summary>Sees to it that one control of a window is always selected, so that a gamepad has a place to begin at.</summary>
public abstract class WindowSelection : Component
{
    /// <summary>Controls that appear find their places first.</summary>
    [NonSerialized]
    bool selectsNext;

    /// <summary>The control to begin with; none takes the first one below this object.</summary>
    protected abstract Selectable? GetElement();

    protected override void OnEnable() => selectsNext = true;

    protected override void OnStep()
    {
        // A list may take a while to fill.
        selectsNext = (selectsNext && !TrySelect()) || Ui.Selected == null || !Ui.Selected.ActiveInHierarchy;
    }

    bool TrySelect()
    {
        if (GetElement() is var element && element != null)
            return Select(element);
        foreach (var control in Selectable.All)
            if (control.Interactable && control.IsWalkedTo && control.SceneObject != SceneObject && control.SceneObject.IsBelow(SceneObject))
                return Select(control);
        return false;
    }

    static bool Select(Selectable control)
    {
        control.Select();
        Ui.ShowsSelection |= PadSelection.IsUsed;
        return true;
    }
}
