namespace Zelk;

/// <summary>What a level means for the picture, and which one suits a device.</summary>
public sealed partial class SettingQualityMobile
{
    /// <summary>The detail of shaders at each level.</summary>
    static readonly int[] _lods = [149, 175, 200, 249, 275, 299];

    /// <param name="isForce">Also when the picture already has this level.</param>
    /// <returns>Whether anything was applied.</returns>
    public static bool SetSettings(int level, bool isLowQuality, bool isForce, InitKind kind)
    {
        level = Maths.Clamp(level, 0, _lods.Length - 1);
        if (level == Screen.Quality && !isForce)
            return false;
        Screen.Quality = level;
        DrawingLimits.ShaderDetail = _lods[level];
        if (isLowQuality)
            DrawingLimits.DroppedMipLevels = 3;
        SetTierByQualityLevel(level, isLowQuality);
        Log.Detail($"GR LOD: {DrawingLimits.ShaderDetail} MT: {DrawingLimits.DroppedMipLevels} Q: {level}");
        if (kind == InitKind.Normal)
            onSettingsChanged();
        return true;
    }

    public static void SetTierByQualityLevel(int level, bool isLowQuality) =>
        DrawingLimits.Tier = level < 2 || isLowQuality ? 1 : level == (int)GameQualityLevel.Fantastic ? 3 : 2;

    /// <summary>The level of the first known graphics processor whose name holds this one's; -1 when there is none.</summary>
    public static int AdjustQualityByDeviceName()
    {
        var device = Machine.GraphicsProcessor;
        foreach (var (level, names) in _graphicCards)
            if (names.Any(x => x.Contains(device, StringComparison.OrdinalIgnoreCase)))
            {
                Log.Warning($"Selected {level} quality for {device} device.");
                return (int)level;
            }
        Log.Warning($"Quality not found for {device} device.");
        return NO_VALUE;
    }

    /// <summary>Learns how small the device is and, when nobody has chosen, what it can draw.</summary>
    public void AutoQuality(bool shouldSetValue)
    {
        Log.Detail($"Mem SM: {Machine.Memory} GM: {Machine.GraphicsMemory} Set: {shouldSetValue}");
        (_isLowQuality, _isMiddleQuality) = DeviceMemory.Classify(LOW_QUALITY_MEMORY, MIDDLE_QUALITY_MEMORY);
        if (shouldSetValue)
        {
            var known = AdjustQualityByDeviceName();
            _sValue = known != NO_VALUE ? known : _isLowQuality ? LOW_QUALITY : _isMiddleQuality ? MIDDLE_QUALITY : DEFAULT_QUALITY;
        }
        SetTierByQualityLevel(_sValue, _isLowQuality);
    }
}
