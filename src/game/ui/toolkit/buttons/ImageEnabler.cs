namespace Zelk;

/// <summary>Shows a picture once it is pressed. For windows of add-ons.</summary>
public sealed class ImageEnabler : Component, IPointerDown
{
    Picture? _panel;

    public void OnPointerDown(PointerEvent e)
    {
        if (_panel != null)
            _panel.Enabled = true;
    }
}
