namespace Zelk;

/// <summary>Gives a toggle's text another colour while the toggle is on. For windows of add-ons.</summary>
public sealed class MenuToggleTextColorChange : Component
{
    Toggle _toggle = null!;
    Label _label = null!;
    Color _normalColor = Color.White;
    Color _selectedColor = Color.White;

    /// <summary>For the toggle's change.</summary>
    public void OnValueChanged() => _label.Color = _toggle.IsOn ? _selectedColor : _normalColor;
}
