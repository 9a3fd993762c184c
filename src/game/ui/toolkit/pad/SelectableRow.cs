namespace Zelk;

/// <summary>A row that a gamepad goes to, to have it explained, while it can't go to any control in it.</summary>
public sealed class SelectableRow : Selectable
{
    public override bool IsWalkedTo => PadSelection.IsUsed && !HasControl();

    bool HasControl()
    {
        foreach (var child in SceneObject.Children)
            if (child.Get<Selectable>().Exists(out var control) && control.IsActive && control.Interactable)
                return true;
        return false;
    }
}
