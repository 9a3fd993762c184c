/*
 * Stores the camera's settings and zoom distances in Preferences and brings them back. OnStart
 * calls LoadPrefs before UpdateActualDistance, which copies limits that LoadPrefs may have
 * changed. OnEnable subscribes the two level handlers: OnNextLevel stores the distance of the
 * level being left, and OnLevelLoaded then fetches the one kept for the new kind of level. World
 * maps and other levels have a distance each, and _isWorldMap tells which applies.
 */
namespace Zelk;

public sealed partial class CameraControl
{
    internal const string CameraIsometric = "CAMERA_ISOMETRIC";
    const string CameraInvert = "CAMERA_INVERT";
    const string CameraMaxDist = "CAMERA_MAXDIST";
    const string CameraPhoneMaxDist = "CAMERA_PHONEMAXDIST";
    const string CameraMultiplier = "CAMERA_MULTIPLIER";
    const string CameraLocationDist = "CAMERA_LOCATION_DIST";
    const string CameraWorldMapDist = "CAMERA_WORLDMAP_DIST";
    const string CameraFollows = "CAMERA_FOLLOWS";

    /// <summary>Kept for the settings; the camera itself has no use for it.</summary>
    int _multiplier = 10;

    [NonSerialized]
    float locationDistance;

    [NonSerialized]
    float worldMapDistance;

    [NonSerialized]
    bool _isWorldMap;

    /// <summary>No level was left since the camera was enabled.</summary>
    [NonSerialized]
    bool _first;

    public int GetMultiplier() => _multiplier;

    public void SetMultiplier(int value) => _multiplier = value;

    public void SavePrefs()
    {
        Preferences.Set(CameraPhoneMaxDist, distancePhoneMax);
        Preferences.Set(CameraMaxDist, distanceMax);
        Preferences.Set(CameraIsometric, isometric ? 1 : 0);
        Preferences.Set(CameraInvert, invertRotation ? 1 : 0);
        Preferences.Set(CameraMultiplier, _multiplier);
    }

    /// <summary>
    /// Copies the limits, so it has to run again after distanceMax or distancePhoneMax changes.
    /// </summary>
    public void UpdateActualDistance() =>
        (_actualDistanceMin, _actualDistanceMax) = DeviceMetrics.IsDevicePhone ? (distancePhoneMin, distancePhoneMax) : (distanceMin, distanceMax);

    void LoadPrefs()
    {
        invertRotation = Preferences.GetInt(CameraInvert) == 1;
        isometric = Preferences.GetInt(CameraIsometric) == 1;
        // With nothing stored the default of 1 makes this true, so the snap is requested.
        _requestSnapToPlayer = Preferences.GetInt(CameraFollows, 1) == 1;
        // The field's present value is the fallback, so a limit that was not stored stays as it
        // is.
        distanceMax = Preferences.GetFloat(CameraMaxDist, distanceMax);
        distancePhoneMax = Preferences.GetFloat(CameraPhoneMaxDist, distancePhoneMax);
        _multiplier = Preferences.GetInt(CameraMultiplier, _multiplier);
    }

    void OnLevelLoaded(LevelLoaded level)
    {
        _isWorldMap = level.levelName is "WorldMap" or "WorldMap_2" or "WorldMap_3" or "WorldMap_Metro";
        var key = _isWorldMap ? CameraWorldMapDist : CameraLocationDist;
        // Without a stored distance the camera keeps the one it is heading for.
        if (Preferences.Has(key))
            desiredDistance = Preferences.GetFloat(key, _isWorldMap ? worldMapDistance : locationDistance);
    }

    void OnNextLevel(PrepareNextLevel level)
    {
        // The first call after OnEnable has no level behind it, and saving then would overwrite a
        // stored distance with one that no level used.
        if (!_first)
            SaveDistance();
        _first = false;
    }

    void SaveDistance()
    {
        if (_isWorldMap)
            worldMapDistance = desiredDistance;
        else
            locationDistance = desiredDistance;
        Preferences.Set(_isWorldMap ? CameraWorldMapDist : CameraLocationDist, desiredDistance);
    }
}
