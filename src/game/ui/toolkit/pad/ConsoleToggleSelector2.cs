namespace Zelk;

/// <summary>Switches on one of several toggles when a screen begins.</summary>
public sealed class ConsoleToggleSelector2 : Component
{
    Toggle[] mButtons = [];

    [NonSerialized]
    int selectedIdx;

    public void InvalidateSelection()
    {
        if (selectedIdx < mButtons.Length)
            mButtons[selectedIdx].IsOn = true;
    }

    protected override void OnStart()
    {
        selectedIdx = 0;
        InvalidateSelection();
    }
}
