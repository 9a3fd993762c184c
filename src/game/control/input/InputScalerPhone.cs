using System.Numerics;

namespace Zelk;

/// <summary>Moves a control on phones whose screen has no cut-out above or below.</summary>
public sealed class InputScalerPhone : Component
{
    RectNode? _inputRect;
    float _offsetX;
    float _offsetY;

    protected override void OnCreate()
    {
        if (DeviceMetrics.IsDevicePhone && Screen.SafeArea.W == Screen.Height && _inputRect != null)
            _inputRect.AnchoredPosition += new Vector2(_offsetX, _offsetY);
    }
}
