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
        if (selectsNext)
            Select();
        selectsNext = Ui.Selected == null || !Ui.Selected.ActiveInHierarchy;
    }

    void Select()
    {
        if (GetElement() is var element && element != null)
        {
            element.Select();
            return;
        }
        foreach (var control in Selectable.All)
            if (control.Interactable && control.SceneObject != SceneObject && control.SceneObject.IsBelow(SceneObject))
            {
                control.Select();
                return;
            }
    }
}
