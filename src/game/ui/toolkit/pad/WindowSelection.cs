namespace Zelk;

/// <summary>Sees to it that one control of a window is always selected, so that a gamepad has a place to begin at.</summary>
public abstract class WindowSelection : Component
{
    /// <summary>Begins where the player was, for a window that goes while another is up.</summary>
    bool remembers;

    /// <summary>Where the player was last; whatever lay over the window has closed by now.</summary>
    [NonSerialized]
    SceneObject? left;

    /// <summary>Controls that appear find their places first, and a list may take a while to fill.</summary>
    [NonSerialized]
    bool begins;

    [NonSerialized]
    bool lacked;

    static bool Lacks => Ui.Selected == null || !Ui.Selected.ActiveInHierarchy;

    /// <summary>The control to begin with; none takes the first one below this object.</summary>
    protected abstract Selectable? GetElement();

    protected override void OnEnable() => (begins, left) = (true, remembers ? left : null);

    protected override void OnStep()
    {
        // When a window closes, another may come in its place and has the selection by now.
        if (begins || (lacked && Lacks))
            begins &= !TrySelect();
        lacked = Lacks;
        if (!lacked && Ui.Selected!.GetInParents<WindowSelection>() == this)
            left = Ui.Selected;
    }

    bool TrySelect()
    {
        if (left != null && left.Get<Selectable>().Exists(out var known) && known.IsActive && known.Interactable)
            return Select(known);
        if (GetElement().Exists(out var element))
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
