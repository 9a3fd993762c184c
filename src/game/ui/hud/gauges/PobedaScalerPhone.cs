/*
 * On a phone it multiplies the panel's size by a factor and gives the two labels, where present,
 * their own font sizes. This belongs in OnCreate, because each further run would multiply the size
 * again.
 */
namespace Zelk;

/// <summary>Makes the dashboard readable on a phone.</summary>
public sealed class PobedaScalerPhone : Component
{
    float _corectionFactor = 1;
    RectNode _pobedaRect = null!;
    Label? _distanceText;
    Label? _petrolText;
    float _distanceFontSize;
    float _petrolFontSize;

    protected override void OnCreate()
    {
        if (!DeviceMetrics.IsDevicePhone)
            return;
        _pobedaRect.Size *= _corectionFactor;
        if (_distanceText != null)
            _distanceText.FontSize = _distanceFontSize;
        if (_petrolText != null)
            _petrolText.FontSize = _petrolFontSize;
    }
}
