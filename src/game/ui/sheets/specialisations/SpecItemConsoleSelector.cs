namespace Zelk;

/// <summary>Lets a gamepad reach a specialisation.</summary>
public sealed class SpecItemConsoleSelector : Component
{
    public SpecHUD spec = null!;

    [NonSerialized]
    bool selected;

    public void OnClick() => spec.OnClickSpec();

    protected override void OnStep()
    {
        // A window selects something for everybody; the mouse has hints of its own.
        var now = Ui.ShowsSelection && ReferenceEquals(Ui.Selected, SceneObject);
        if (now == selected)
            return;
        selected = now;
        if (now)
            spec.ShowInfo();
        else
            spec.HideInfo();
    }
}
