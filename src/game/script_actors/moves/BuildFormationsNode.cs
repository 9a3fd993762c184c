/*
 * Moves each active object named in values to its own random spot around the anchor that GetObject
 * finds. Start takes the names in order and skips those it can't find, while FindPlace draws a
 * spot and looks for walkable ground. Without an anchor nobody moves.
 */
using System.Numerics;
using JSon;

namespace Zelk;

/// <summary>Scatters people or things around a place.</summary>
public sealed class BuildFormationsNode : FindObjectNode
{
    const int NearestRing = 5;
    const int FarthestRing = 29;

    readonly List<string> values = [];
    Formation formation = Formation.RandomInCircle;
    float formationSize;

    public enum Formation
    {
        RandomInCircle,
    }

    public override void Start()
    {
        var anchor = GetObject();
        if (anchor == null)
            return;
        foreach (var name in values)
        {
            var moved = FindActive(name);
            if (moved == null)
                continue;
            moved.Position = FindPlace(anchor.Position);
            // A character then teleports to the position just set, so that alignment and the
            // obstacle check apply to it too.
            if (TryGetCharacter(moved, out var who))
                who.Teleport(who.Position, align: true, checkForObstacles: true);
        }
    }

    protected override void Keys(NodeKeys keys)
    {
        keys.Choice("formation", ref formation, required: true);
        keys.Number("formationSize", ref formationSize, missing: 0);
        if (keys.Writes)
        {
            var names = new JArray();
            foreach (var name in values)
                names.Add(name);
            keys.Record["values"] = names;
        }
        else
        {
            // Emptied first, so that reading again replaces the names instead of adding to them.
            values.Clear();
            if (keys.Record["values"] is JArray names)
                foreach (var name in names)
                    values.Add(name.AsString);
        }
        base.Keys(keys);
    }

    Vector3 FindPlace(Vector3 anchor)
    {
        var grid = Pathfinder.Instance;
        if (grid == null)
            return anchor;
        // Each axis is drawn by itself: size 3 around x 10 and z 10 gives 7 to 13 on both, at the
        // anchor's height.
        var point = anchor + new Vector3(Rand.Range(-formationSize, formationSize), 0, Rand.Range(-formationSize, formationSize));
        var cell = grid.FindAnyNode(point);
        if (cell.walkable)
            return cell.GetPosition();
        // The search widens ring by ring and takes the first hit; if even ring 29 has none, the
        // anchor itself is the place.
        for (var ring = NearestRing; ring <= FarthestRing; ring++)
            if (grid.FindClosestNode(point, 0, false, ring, false) is { } free)
                return free.GetPosition();
        return anchor;
    }
}
