using System.Numerics;

namespace Zelk;

// How a level's makers prepare its grid. Nothing here runs in play.
public sealed partial class Pathfinder
{
    const float RaiseOfFlat = 8;

    /// <summary>What nobody walks on, by the tags of objects.</summary>
    public List<string> DisallowedTags = [];

    /// <summary>What counts as air.</summary>
    public List<string> IgnoreTags = [];

    /// <summary>Looks at whole cells and not at their middles alone.</summary>
    public bool CheckFullTileSize;

    /// <summary>Closes the walkable cells under some places, and tells which.</summary>
    public List<(int X, int Y)> DynamicFindClosestNodes(List<Vector3> vList)
    {
        var closed = new List<(int X, int Y)>();
        foreach (var place in vList)
        {
            if (FindNode(place) is not { walkable: true } cell)
                continue;
            cell.walkable = false;
            closed.Add((cell.x, cell.y));
        }
        return closed;
    }

    public void DynamicMapEdit(List<Vector3> checkList, Action<List<(int X, int Y)>> listMethod) => listMethod(DynamicFindClosestNodes(checkList));

    /// <summary>Opens cells again.</summary>
    public void DynamicRedoMapEdit(List<(int X, int Y)> ids)
    {
        foreach (var (x, y) in ids)
            if (FindNodeByCell(x, y) is { } cell)
                cell.walkable = true;
    }

    /// <summary>Looks down on the cells of a box and around it: the highest thing decides how high they are and whether one can stand there.</summary>
    public void DynamicRaycastUpdate(Bounds b)
    {
        var corner = b.Min with { Y = 0 };
        Log.Detail($"Startpos dyn: {corner}");
        if (CheckClosestNode(corner) is not { } start)
            return;
        var (columns, rows) = (CellsAlong(b.Max.X - b.Min.X), CellsAlong(b.Max.Z - b.Min.Z));
        var hits = new RayHit[64];
        for (var x = start.x - 2; x <= start.x + columns + 1; x++)
            for (var y = start.y - 2; y <= start.y + rows + 1; y++)
                if (FindNodeByCell(x, y) is { } cell)
                    Survey(cell, hits);
    }

    /// <summary>A cell as uneven as a climb cannot be stood on.</summary>
    public void CalculatePassability()
    {
        foreach (var cell in Map)
        {
            cell.walkable = cell.zMax - cell.zMin <= ClimbLimit;
            cell.yCoord = cell.walkable ? cell.zMax : cell.zMin;
        }
    }

    /// <summary>Flat cells that were closed by hand stay closed when passability is worked out anew.</summary>
    public void FixZeqZMAXeqZMINCells()
    {
        foreach (var cell in Map)
            if (!cell.walkable && cell.yCoord == cell.zMax && cell.zMax == cell.zMin)
                cell.zMax += RaiseOfFlat;
    }

    /// <summary>After the size was changed; the cells there are stay.</summary>
    public void FixMapDataSize()
    {
        var before = Map.Length;
        Array.Resize(ref Map, Width * Height);
        for (var i = before; i < Map.Length; i++)
            Map[i] = new Node();
    }

    static int CellsAlong(float length) => (int)MathF.Ceiling(MathF.Abs(length) / CellSize);

    void Survey(Node cell, RayHit[] hits)
    {
        var above = new Ray(new Vector3(cell.xCoord, MaxHighest, cell.zCoord), -Vector3.UnitY);
        var count = Physics.Sweep(above, CellSize * (CheckFullTileSize ? 0.5f : 0.0625f), hits, MaxHighest);
        var highest = float.NegativeInfinity;
        foreach (var hit in hits.AsSpan(0, count))
        {
            var tag = hit.Collider.SceneObject.Tag;
            var closed = DisallowedTags.Contains(tag);
            if (hit.Point.Y <= highest || (!closed && IgnoreTags.Contains(tag)))
                continue;
            cell.walkable = !closed;
            cell.yCoord = highest = hit.Point.Y;
        }
    }
}
