namespace Zelk;

/// <summary>The journey over the map of the world: after some time on foot somebody is met.</summary>
public sealed class WorldMapView : Component
{
    /// <summary>Seconds; a meeting takes between one and two of these.</summary>
    static readonly float EncounterRefreshTime = 10;

    static float _checkEncounterTime = 10;

    /// <summary>Seconds on foot until the next meeting.</summary>
    public static float TimeToEncounter => _checkEncounterTime;

    public static void ResetEncounterTime() => _checkEncounterTime = Rand.Range(EncounterRefreshTime, 2 * EncounterRefreshTime);

    /// <summary>The next step on foot meets somebody.</summary>
    public static void StartEncounter() => _checkEncounterTime = 0;
}
