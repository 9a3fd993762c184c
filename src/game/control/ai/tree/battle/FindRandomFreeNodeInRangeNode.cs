/*
 * Gathers the walkable cells with nobody on them in a circle around the origin object, picks one
 * at random and stores it under the key result as "x,y".
 */
namespace Zelk;

/// <summary>Picks any cell near somebody or something where nobody stands.</summary>
public sealed class FindRandomFreeNodeInRangeNode : LeafNode
{
    readonly List<Node> free = [];

    int range = 2;
    string result = "ResultPoint";
    string origin = "";

    protected override BehaviourResult Act(CharacterComponent who)
    {
        var (grid, middle) = (Pathfinder.Instance, GetObjectByName(origin));
        if (grid == null || middle == null)
            return BehaviourResult.Fail;
        free.Clear();
        var (x, y) = Pathfinder.GetCell(middle.Position);
        // The square is cut to a circle: with range 2 the offset (2, 1) is out, since 4 + 1 is
        // more than 4, and 13 offsets remain, the middle among them.
        for (var i = -range; i <= range; i++)
            for (var j = -range; j <= range; j++)
                if ((i * i) + (j * j) <= range * range && grid.FindNodeByCellClamped(x + i, y + j) is { walkable: true, busyId: 0 } cell)
                    free.Add(cell);
        if (free.Count == 0)
            return BehaviourResult.Fail;
        Remember(who, result, free[Rand.Range(0, free.Count)]);
        return BehaviourResult.Success;
    }

    protected override void Keys(NodeKeys keys)
    {
        keys.Number("range", ref range, missing: 0);
        keys.Text("result", ref result, always: true);
        keys.Text("origin", ref origin);
    }
}
