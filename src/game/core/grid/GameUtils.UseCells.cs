using System.Numerics;

namespace Zelk;

public static partial class GameUtils
{
    /// <summary>How far beside a taken place one can still reach the thing.</summary>
    const float PlaceReach = 0.7f;

    /// <summary>The free cells from which a character can use something; some may come twice.</summary>
    public static void GetInteractiveEntityWalkableNodes(List<Node> allNodes, EntityComponent _target, int ownerPathID, float addDist)
    {
        allNodes.Clear();
        var grid = Pathfinder.Instance;
        if (grid == null)
            return;
        var places = _target.SceneObject.Get<PlacePoints>();
        if (places == null)
        {
            var wider = (int)(addDist * 0.5f) + 1;
            foreach (var collider in _target.GetCachedColliders())
                if (collider != null)
                    AddFree(Pathfinder.GetCell(collider.Bounds.Min), Pathfinder.GetCell(collider.Bounds.Max), wider);
            return;
        }
        var reach = new Vector3(addDist + PlaceReach, 0, addDist + PlaceReach);
        foreach (var place in places.GetPoints(_target is DoorComponent door && door.IsOpen))
        {
            if (grid.FindNode(place.Position) is { } cell && cell.CanWalkable(ownerPathID, true))
                allNodes.Add(cell);
            else
                AddFree(Pathfinder.GetCell(place.Position - reach), Pathfinder.GetCell(place.Position + reach), 0);
        }

        void AddFree((int X, int Y) min, (int X, int Y) max, int wider)
        {
            for (var x = min.X - wider; x <= max.X + wider; x++)
                for (var y = min.Y - wider; y <= max.Y + wider; y++)
                    if (grid.FindNodeByCell(x, y) is { walkable: true } cell && !cell.isLockable(ownerPathID))
                        allNodes.Add(cell);
        }
    }
}
