namespace Zelk;

/// <summary>Selects the first of several buttons when a screen begins. For add-ons: the windows here take <see cref="SelectableScript"/>, which also minds what happens later.</summary>
public sealed class ConsoleButtonSelector : Component
{
    Button[] mButtons = [];

    [NonSerialized]
    int selectedIdx;

    public void InvalidateSelection()
    {
        if (selectedIdx < mButtons.Length)
            mButtons[selectedIdx].Select();
    }

    protected override void OnStart()
    {
        selectedIdx = 0;
        InvalidateSelection();
    }
}
