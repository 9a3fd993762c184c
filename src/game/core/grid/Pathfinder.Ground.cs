using System.Numerics;

namespace Zelk;

public sealed partial class Pathfinder
{
    /// <summary>What hangs higher than this over the ground is in nobody's way.</summary>
    const float Headroom = 3.6f;

    /// <summary>People, who are 3.7 units tall, see and shoot over what is lower.</summary>
    const float LowCover = 1.4f;

    static readonly RayHit[] met = new RayHit[32];

    /// <summary>Finds out from a level whose makers drew no grid where its ground can be walked on.</summary>
    public void MeasureGround()
    {
        CreateMap(false);
        foreach (var cell in Map)
            Measure(cell);
        CalculatePassability();
        foreach (var cell in Map)
            cell.visibility = !cell.walkable && cell.zMax - cell.zMin < LowCover;
    }

    void Measure(Node cell)
    {
        var above = new Vector3(cell.xCoord, MaxHighest, cell.zCoord);
        if (!Physics.Ray(new Ray(above, -Vector3.UnitY), out var ground, MaxHighest * 2, Layers.Mask("Terrain")))
        {
            // Nothing to stand on.
            (cell.zMin, cell.zMax) = (0, float.PositiveInfinity);
            return;
        }
        (cell.zMin, cell.zMax) = (ground.Point.Y, HighestThing(ground.Point));
        // What is low enough is stepped over.
        if (cell.zMax - cell.zMin <= ClimbLimit)
            cell.zMax = cell.zMin;
    }

    /// <summary>Lets a ball nearly as wide as the cell sink to the ground, and tells where the first thing stops it.</summary>
    static float HighestThing(Vector3 ground)
    {
        const float Radius = CellSize * 0.4f;
        var top = ground + new Vector3(0, Headroom - Radius, 0);
        var count = Physics.Sweep(new Ray(top, -Vector3.UnitY), Radius, met, Headroom - Radius, Layers.Mask("Level"));
        var highest = ground.Y;
        for (var i = 0; i < count; i++)
            highest = MathF.Max(highest, met[i].Distance == 0 ? top.Y : met[i].Point.Y);
        return highest;
    }
}
