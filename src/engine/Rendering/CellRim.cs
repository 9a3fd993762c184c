using System.Numerics;

namespace Zelk.Engine;

/// <summary>One line around all cells of a mesh that the shader "Cells" draws, along the edges that only one triangle has.</summary>
public sealed class CellRim
{
    const float Width = 0.1f;

    /// <summary>The cells count theirs from 0 up, so the shader knows the line by this. Across the line it goes from 0 to 1.</summary>
    static readonly Vector2[] LineUv = [new(-1, 0), new(-1, 0), new(-1, 1), new(-1, 1)];

    // Reach is built anew in each frame of a battle: these are filled again.
    readonly Dictionary<(int Low, int High), (int From, int To)> open = [];
    readonly Mesh line = new();
    int version;

    CellRim()
    {
    }

    /// <summary>The same mesh each time, brought up to date.</summary>
    public static Mesh Of(Mesh cells)
    {
        var rim = cells.Rim ??= new CellRim();
        if (rim.version != cells.Version)
            rim.Follow(cells);
        return rim.line;
    }

    void Follow(Mesh cells)
    {
        version = cells.Version;
        FindEdges(cells.Triangles);
        if (line.Positions.Length != open.Count * 4)
            Resize(open.Count);
        var at = 0;
        foreach (var (from, to) in open.Values)
        {
            var (a, b) = (cells.Positions[from], cells.Positions[to]);
            var along = Maths.Normalize(b - a) * (Width / 2);
            var across = Vector3.Cross(Vector3.UnitY, along);
            (line.Positions[at], line.Positions[at + 1]) = (a - along - across, b + along - across);
            (line.Positions[at + 2], line.Positions[at + 3]) = (b + along + across, a - along + across);
            at += 4;
        }
        line.RecalculateBounds();
    }

    void FindEdges(int[] triangles)
    {
        open.Clear();
        for (var i = 0; i + 2 < triangles.Length; i += 3)
            for (var corner = 0; corner < 3; corner++)
            {
                var (from, to) = (triangles[i + corner], triangles[i + ((corner + 1) % 3)]);
                var edge = (Math.Min(from, to), Math.Max(from, to));
                if (!open.Remove(edge))
                    open[edge] = (from, to);
            }
    }

    void Resize(int edges)
    {
        var (uv, triangles) = (new Vector2[edges * 4], new int[edges * 6]);
        for (var i = 0; i < uv.Length; i++)
            uv[i] = LineUv[i % 4];
        for (var i = 0; i < edges; i++)
            ((int[])[i * 4, (i * 4) + 1, (i * 4) + 2, (i * 4) + 2, (i * 4) + 3, i * 4]).CopyTo(triangles, i * 6);
        (line.Positions, line.Uv, line.Triangles) = (new Vector3[edges * 4], uv, triangles);
    }
}
