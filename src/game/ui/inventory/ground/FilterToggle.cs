namespace Zelk;

/// <summary>A row of filter buttons, which can be told that the list is a new one.</summary>
public sealed class FilterToggle : Component
{
    [NonSerialized]
    List<Button> mButtons = [];

    [NonSerialized]
    int selectedIdx;

    /// <summary>Presses the chosen button again.</summary>
    public void InvalidateSelection()
    {
        if (selectedIdx < mButtons.Count)
            mButtons[selectedIdx].OnClick.Raise();
    }

    protected override void OnStart() => (selectedIdx, mButtons) = (0, SceneObject.GetAllInChildren<Button>());
}
