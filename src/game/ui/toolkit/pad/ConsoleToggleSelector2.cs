namespace Zelk;

/// <summary>Switches on the first of several toggles when a screen begins. For add-ons: the tabs here say in their templates which is on.</summary>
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
