using System.Numerics;

namespace Zelk;

/// <summary>Adds a place to the level, at which others can appear by its name.</summary>
public sealed class AddSpawnPointNode : StateNode
{
    string spawnName = "";
    Vector3 position;
    Vector3 angles;

    public override void Start()
    {
        var level = GameUtils.FindInLevel("Level");
        if (level != null)
            _ = new SceneObject(spawnName, level) { LocalPosition = position, LocalEuler = angles };
    }

    protected override void Keys(NodeKeys keys)
    {
        keys.Text("spawnName", ref spawnName);
        keys.Vector("pos", ref position, missing: Vector3.Zero);
        keys.Vector("angles", ref angles, missing: Vector3.Zero);
    }
}
