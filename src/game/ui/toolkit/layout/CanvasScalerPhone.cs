namespace Zelk;

/// <summary>Measures a canvas in pixels of the screen that it began on.</summary>
public sealed class CanvasScalerPhone : Component
{
    Canvas? _canvasScaler;

    protected override void OnCreate()
    {
        if (_canvasScaler != null)
            _canvasScaler.ReferenceSize = Screen.Size;
    }
}
