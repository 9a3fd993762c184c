namespace Zelk;

/// <summary>Knows whether the player is in a level.</summary>
public abstract class MapLocationNode : StateNode
{
    string mapName = "";

    protected bool IsThere => mapName.Equals(Game.World.LevelName, StringComparison.OrdinalIgnoreCase);

    protected override void Keys(NodeKeys keys) => keys.Text("mapName", ref mapName, always: true);
}
