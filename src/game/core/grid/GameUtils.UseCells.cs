/*
 * Finds the cells where a character can stand to use a thing. With PlacePoints the cells at those
 * points are taken, or free ones close by; without them, boxes around the thing's colliders are
 * searched. The boxes go through GetNodesWalkableInBox, which appends to the list and leaves
 * clearing to its caller.
 */
using System.Numerics;

namespace Zelk;

public static partial class GameUtils
{
    /// <summary>How far beside a taken place one can still reach the thing.</summary>
    const float PlaceReach = 0.7f;

    public static List<Collider> GetColliders(EntityComponent _target) => _target.GetCachedColliders();

    /// <summary>Adds the cells of a box, both corners included, where the owner can stand.</summary>
    public static void GetNodesWalkableInBox(List<Node> nodes, (int X, int Y) from, (int X, int Y) to, int ownerPathId)
    {
        var grid = Pathfinder.Instance;
        if (grid == null)
            return;
        for (var x = from.X; x <= to.X; x++)
            for (var y = from.Y; y <= to.Y; y++)
                if (grid.FindNodeByCell(x, y) is { walkable: true } cell && !cell.isLockable(ownerPathId))
                    nodes.Add(cell);
    }

    /// <summary>The free cells from which a character can use something; some may come twice.</summary>
    public static void GetInteractiveEntityWalkableNodes(List<Node> allNodes, EntityComponent _target, int ownerPathID, float addDist)
    {
        // Cleared before the grid is looked for, so that a caller who reuses its list is not left
        // with the cells of the last target.
        allNodes.Clear();
        var grid = Pathfinder.Instance;
        if (grid == null)
            return;
        var places = _target.SceneObject.Get<PlacePoints>();
        if (places == null)
        {
            // In cells, at least one: an addDist of 0 gives 1, 3 gives 2 and 4 gives 3.
            var wider = (int)(addDist * 0.5f) + 1;
            foreach (var collider in GetColliders(_target))
            {
                if (collider == null)
                    continue;
                var (min, max) = (Pathfinder.GetCell(collider.Bounds.Min), Pathfinder.GetCell(collider.Bounds.Max));
                GetNodesWalkableInBox(allNodes, (min.X - wider, min.Y - wider), (max.X + wider, max.Y + wider), ownerPathID);
            }
            return;
        }
        var reach = new Vector3(addDist + PlaceReach, 0, addDist + PlaceReach);
        foreach (var place in places.GetPoints(_target is DoorComponent door && door.IsOpen))
        {
            // At the place itself a cell shut by a door will do, since CanWalkable ignores
            // lockable; the cells of the box must not be shut. With addDist 0 that box reaches 0.7
            // to each side.
            if (grid.FindNode(place.Position) is { } cell && cell.CanWalkable(ownerPathID, true))
                allNodes.Add(cell);
            else
                GetNodesWalkableInBox(allNodes, Pathfinder.GetCell(place.Position - reach), Pathfinder.GetCell(place.Position + reach), ownerPathID);
        }
    }
}
