using JSon;

namespace Zelk;

/// <summary>The places of the world that the player has heard of. The map shows all of them to everybody, so nothing is kept.</summary>
public sealed class WorldMap
{
    public bool AddLocation(string key) => true;

    public bool HasLocation(string key) => false;

    public void Serialize(JNode node)
    {
    }

    public void Deserialize(JNode node)
    {
    }
}
