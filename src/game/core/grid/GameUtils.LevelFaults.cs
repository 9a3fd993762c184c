/*
 * Collects the entities of the running level whose surroundings or state contradict themselves,
 * judged by the grid as it stands at the call. Reach is worked out by
 * GetInteractiveEntityWalkableNodes, the rest by looking up single cells. An entity appears once
 * for each test it fails, and without a grid the list is empty though nothing was tested.
 */
namespace Zelk;

public static partial class GameUtils
{
    /// <summary>For a level's makers: things that nobody can reach, doors and chests that are locked and open, characters in walls.</summary>
    public static List<EntityComponent> TestInteractiveObjectsPath()
    {
        var faults = new List<EntityComponent>();
        var cells = new List<Node>();
        var grid = Pathfinder.Instance;
        if (grid == null)
            return faults;
        foreach (var component in Game.GetAllEntities())
        {
            // Owner 0 matches no occupant, so here a cell where somebody stands counts as taken.
            GetInteractiveEntityWalkableNodes(cells, component, 0, 0);
            Report(component, cells.Count == 0 && GetColliders(component).Exists(x => x != null));
            switch (component)
            {
                case DoorComponent door:
                    // A point off the grid finds no cell and counts as blocked too, whereas a
                    // character off the grid is not reported below.
                    Report(door, door.SceneObject.Get<PlacePoints>().Exists(out var places)
                        && Array.Exists(places.GetPoints(false), x => grid.FindNode(x.Position) is not { walkable: true }));
                    Report(door, door.door is { lockLevel: > 0, m_Open: true });
                    break;
                case ChestComponent chest:
                    Report(chest, chest.chest is { lockLevel: > 0, open: true });
                    break;
                case CharacterComponent character:
                    Report(character, grid.FindNode(character.Position) is { walkable: false });
                    break;
            }
        }
        return faults;

        void Report(EntityComponent component, bool faulty)
        {
            if (faulty)
                faults.Add(component);
        }
    }
}
