using System.Numerics;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>A mesh made in code and shown frame by frame, as the reach of a fighter is.</summary>
public sealed class CellMarks : Component
{
    readonly Mesh mesh = new();
    readonly Material material = new("Cells");

    /// <summary>Row by row from the near left corner, which is the object's place; "#" is a cell in reach.</summary>
    public string[] Open { get; set; } = [];

    public Func<float, float, float> Height { get; set; } = (_, _) => 0;

    protected override void OnStart()
    {
        var (places, uv, triangles) = (new List<Vector3>(), new List<Vector2>(), new List<int>());
        var columns = Open[0].Length;
        for (var row = 0; row <= Open.Length; row++)
            for (var column = 0; column <= columns; column++)
            {
                places.Add(new Vector3(column * 2, Height(Position.X + (column * 2), Position.Z + (row * 2)), row * 2));
                uv.Add(new Vector2(column, row));
                var i = places.Count - 1;
                if (row < Open.Length && column < columns && Open[row][column] == '#')
                    triangles.AddRange([i, i + columns + 1, i + columns + 2, i + columns + 2, i + 1, i]);
            }
        (mesh.Positions, mesh.Uv, mesh.Triangles) = ([.. places], [.. uv], [.. triangles]);
    }

    protected override void OnStep() => Graphics.Draw(mesh, SceneObject.World, material);
}
