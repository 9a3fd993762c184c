using JSon;

namespace Zelk;

/// <summary>The places of the world that the player has heard of. The map shows all of them to everybody, so nothing is kept.</summary>
public sealed class WorldMap
{
    public bool AddLocation(string key) => true;

    public bool HasLocation(string key) => false;

    public void OpenLocationOnFog(string key)
    {
    }

    /// <summary>Reads the maps of all levels, so that faulty ones tell of themselves.</summary>
    public void DebugOpen()
    {
        foreach (var map in ResourceManager.LoadAll<MiniMapProto>(MiniMapProto.MiniMapFolder, ResourceManager.EXT_ASSET))
            foreach (var place in map.places)
                OpenLocationOnFog(place.id);
    }

    public void Serialize(JNode node)
    {
    }

    public void Deserialize(JNode node)
    {
    }
}
