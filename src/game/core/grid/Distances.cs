using System.Numerics;

namespace Zelk;

/// <summary>Ways along the ground, whatever the heights.</summary>
public static class Distances
{
    public static Vector3 Flat(Vector3 offset) => offset with { Y = 0 };

    /// <summary>Whole cells between two places.</summary>
    public static int CellsTo(Vector3 a, Vector3 b) => (int)((Flat(a - b).Length() + 0.5f) / 2);
}
