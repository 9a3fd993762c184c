namespace Zelk;

/// <summary>Sees to it that one control of a window is always selected, so that a gamepad has a place to begin at.</summary>
public abstract class WindowSelection : Component
{
    /// <summary>Begins where the player was, for a window that goes while another is up.</summary>
    bool remembers;

    /// <summary>Where the player was last; whatever lay over the window has closed by now.</summary>
    [NonSerialized]
    SceneObject? left;

    /// <summary>Controls that appear find their places first.</summary>
    [NonSerialized]
    bool selectsNext;

    /// <summary>The control to begin with; none takes the first one below this object.</summary>
    protected abstract Selectable? GetElement();

    protected override void OnEnable() => (selectsNext, left) = (true, remembers ? left : null);

    protected override void OnStep()
    {
        // A list may take a while to fill.
        selectsNext = (selectsNext && !TrySelect()) || Ui.Selected == null || !Ui.Selected.ActiveInHierarchy;
        if (!selectsNext && Ui.Selected!.IsBelow(SceneObject))
            left = Ui.Selected;
    }

    bool TrySelect()
    {
        if (left != null && left.Get<Selectable>() is var known && known != null && known.IsActive && known.Interactable)
            return Select(known);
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
