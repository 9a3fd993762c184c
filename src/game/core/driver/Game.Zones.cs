namespace Zelk;

public sealed partial class Game
{
    /// <summary>Those of the level; Geiger counters ask for them in every frame.</summary>
    [field: NonSerialized]
    public List<RadiationZone> RadiationZones { get; } = [];
}
