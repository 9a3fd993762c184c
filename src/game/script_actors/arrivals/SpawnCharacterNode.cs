/*
 * Finds the spawn point, lets Arrivals.Make put a copy of the character there, and names the
 * result after the point.
 */
namespace Zelk;

/// <summary>Makes somebody appear at a place, whose name they take.</summary>
public sealed class SpawnCharacterNode : StateNode
{
    string spawnPoint = "";
    Character? character;
    bool randomName;

    public override void Start()
    {
        var point = FindPoint();
        if (point == null)
        {
            Log.Error(spawnPoint + ": spawnpoint is null");
            return;
        }
        // At a point "Gate" the name becomes "Gate", or "Gate" followed by a unique id when
        // randomName is set.
        if (Arrivals.Make(character, point).Exists(out var made))
            made.Name = point.Name + (randomName ? Plain(Game.World.GetUniqueID()) : "");
    }

    protected override void Keys(NodeKeys keys)
    {
        keys.Text("spawnPoint", ref spawnPoint);
        keys.Thing("item", ref character);
        keys.Flag("randomName", ref randomName, usual: false);
    }

    /// <summary>"~Posts" means any of the places below "Posts".</summary>
    SceneObject? FindPoint()
    {
        // No name means the node's own object; if that is null, Start logs it.
        if (spawnPoint.Length == 0)
            return gameObject;
        if (!spawnPoint.StartsWith('~'))
            return GameUtils.FindInLevel(spawnPoint[0] == '$' ? Expand(spawnPoint) : spawnPoint);
        var parent = GameUtils.FindInLevel(spawnPoint[1..]);
        // One of the direct children at random; a missing or childless parent gives null, which
        // Start reports.
        return parent == null || parent.Children.Count == 0 ? null : parent.Children[Rand.Range(0, parent.Children.Count)];
    }
}
