namespace Zelk;

/// <summary>Ground on the map of the world where some encounters are more likely than elsewhere.</summary>
public sealed class EncounterMapZone : Component
{
    /// <summary>Those that the party is in, in the order in which it came there.</summary>
    public static readonly List<EncounterMapZone> activeZones = [];

    /// <summary>Of zones that share one, only the strongest counts.</summary>
    public string zoneId = "";

    Chance[] _chances = [];

    public int GetZoneChance(string type) => Array.Find(_chances, x => x._type == type)?._value ?? 0;

    protected override void OnTriggerEnter(Collider other)
    {
        if (LevelExit.IsPlayer(other))
            activeZones.Add(this);
    }

    protected override void OnTriggerExit(Collider other)
    {
        if (LevelExit.IsPlayer(other))
            activeZones.Remove(this);
    }

    public sealed class Chance
    {
        public string _type = "";
        public int _value;
    }
}
