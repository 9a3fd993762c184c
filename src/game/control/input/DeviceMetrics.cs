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
                (_isPhone, _isCached) = (IsPhone(Screen.Size.Length(), GetDPI), true);
            return _isPhone || PretendsPhone;
        }
    }

    public static float GetDPI => Screen.DotsPerInch;

    /// <summary>A display that does not tell its density is none.</summary>
    internal static bool IsPhone(float diagonal, float dotsPerInch) => dotsPerInch > 0 && diagonal / dotsPerInch < TABLET_SIZE_INCHES;
}
