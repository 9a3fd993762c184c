using System.Numerics;

namespace Zelk.Engine;

/// <summary>Ground from a grid of heights, which starts at the object and runs along +x and +z.</summary>
public sealed class HeightCollider : SurfaceCollider
{
    float[,] heights = new float[0, 0];

    /// <summary>By place along x, then along z.</summary>
    public float[,] Heights
    {
        get => heights;
        set
        {
            heights = value;
            ShapeChanged();
        }
    }

    /// <summary>Between two neighbouring heights.</summary>
    public float CellSize { get; set; } = 1;

    protected override TriangleTree? Build(Vector3 scale)
    {
        var (width, depth) = (heights.GetLength(0), heights.GetLength(1));
        if (width < 2 || depth < 2)
            return null;
        var points = new Vector3[width * depth];
        var corners = new List<int>((width - 1) * (depth - 1) * 6);
        for (var x = 0; x < width; x++)
            for (var z = 0; z < depth; z++)
            {
                var at = (x * depth) + z;
                points[at] = new Vector3(x * CellSize, heights[x, z], z * CellSize);
                if (x + 1 < width && z + 1 < depth)
                    corners.AddRange([at, at + 1, at + depth + 1, at, at + depth + 1, at + depth]);
            }
        return new TriangleTree(points, [[.. corners]], scale);
    }
}
