namespace Zelk.UI;

/// <summary>Marks the whole text of a field that is entered, so that typing replaces it.</summary>
public sealed class SelectTextOnFocusHandler : Component, ISelect
{
    InputField _inputField = null!;

    [NonSerialized]
    bool _selectOnFocus;

    public void OnSelect(UiEvent e) => _selectOnFocus = true;

    // The press that selects the field moves its caret, so this waits for the end of the frame.
    protected override void OnAfterStep()
    {
        if (!_selectOnFocus)
            return;
        _selectOnFocus = false;
        _inputField.SelectAll();
    }
}
