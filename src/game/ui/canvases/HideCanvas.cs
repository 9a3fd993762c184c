namespace Zelk.Utils;

/// <summary>A toggle that makes a part of the interface invisible. For windows of add-ons.</summary>
public sealed class HideCanvas : Component
{
    Toggle _toggle = null!;
    UiGroup _canvasGroup = null!;

    /// <summary>For the toggle's change.</summary>
    public void SetAlpha() => _canvasGroup.Alpha = _toggle.IsOn ? 0 : 1;
}
