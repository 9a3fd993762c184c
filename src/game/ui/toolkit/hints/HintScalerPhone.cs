namespace Zelk;

/// <summary>Fits a hint as large as the screen to that of a phone. For add-ons: no hint here is one large picture.</summary>
public sealed class HintScalerPhone : Component
{
    float _corectionFactor = 1;
    Canvas? _canvasScaler;
    RectNode _hintRect = null!;
    Picture? _image;
    Picture? _imagePhone;

    protected override void OnCreate()
    {
        if (!DeviceMetrics.IsDevicePhone)
            return;
        if (_canvasScaler != null)
            _canvasScaler.ReferenceSize = Screen.Size;
        // As wide as its height asks for.
        _hintRect.Size *= _corectionFactor * Screen.SafeArea.W / _hintRect.Size.Y;
        if (_image != null && _imagePhone != null)
            (_image.Enabled, _imagePhone.Enabled) = (false, true);
    }
}
