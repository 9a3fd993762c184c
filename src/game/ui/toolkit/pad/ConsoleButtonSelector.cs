namespace Zelk;

/// <summary>Selects one of several buttons when a screen begins.</summary>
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
