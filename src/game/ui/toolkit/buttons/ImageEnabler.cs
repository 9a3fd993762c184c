namespace Zelk;

/// <summary>Shows a picture once it is pressed.</summary>
public sealed class ImageEnabler : Component, IPointerDown
{
    Picture? _panel;

    public void OnPointerDown(PointerEvent e)
    {
        if (_panel != null)
            _panel.Enabled = true;
    }
}
