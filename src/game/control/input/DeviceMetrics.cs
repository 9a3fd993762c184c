using System.Numerics;

namespace Zelk;

/// <summary>Tells a phone from what is larger. The answer holds for the whole run, whatever becomes of the window.</summary>
public static class DeviceMetrics
{
    const float TABLET_SIZE_INCHES = 7;

    static bool _isCached;
    static bool _isPhone;

    /// <summary>Lets a desktop be taken for a phone, to try its interface out.</summary>
    public static bool PretendsPhone { get; set; }

    public static bool IsDevicePhone
    {
        get
        {
            if (!_isCached)
                (_isPhone, _isCached) = (IsDisplayOfPhone(), true);
            return _isPhone || PretendsPhone;
        }
    }

    public static float GetDPI => Screen.DotsPerInch;

    /// <summary>The window may be far smaller than the display, which is what fits into a hand.</summary>
    internal static bool IsDisplayOfPhone() => IsPhone(Screen.Resolutions.Max(x => new Vector2(x.Width, x.Height).Length()), GetDPI);

    /// <summary>A display that does not tell its density is none.</summary>
    internal static bool IsPhone(float diagonal, float dotsPerInch) => dotsPerInch > 0 && diagonal / dotsPerInch < TABLET_SIZE_INCHES;
}
