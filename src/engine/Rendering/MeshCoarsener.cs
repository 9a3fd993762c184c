using System.Numerics;

namespace Zelk.Engine;

/// <summary>Joins all corners of a mesh that lie in one cell of a grid, and drops the triangles that vanish.</summary>
public sealed class MeshCoarsener
{
    readonly Mesh mesh;
    readonly Dictionary<(int X, int Y, int Z, int Submesh), int> cells = [];
    readonly List<Joined> joined = [];
    readonly Vector3 origin;
    readonly float size;

    MeshCoarsener(Mesh mesh, int across)
    {
        this.mesh = mesh;
        origin = mesh.Bounds.Min;
        var extent = mesh.Bounds.Size;
        size = MathF.Max(MathF.Max(extent.X, MathF.Max(extent.Y, extent.Z)) / across, 1e-5f);
    }

    /// <param name="mesh">It stays as it is.</param>
    /// <param name="across">Cells along its longest side.</param>
    public static Mesh Coarsen(Mesh mesh, int across) => new MeshCoarsener(mesh, across).Make();

    Mesh Make()
    {
        var submeshes = mesh.Submeshes.Select(Triangles).ToArray();
        var coarse = new Mesh
        {
            Name = mesh.Name,
            Positions = [.. joined.Select(x => x.Position / x.Count)],
            Normals = mesh.Normals.Length == 0 ? [] : [.. joined.Select(x => Maths.Normalize(x.Normal))],
            Colors = mesh.Colors.Length == 0 ? [] : [.. joined.Select(x => x.Color * (1f / x.Count))],
            Uv = mesh.Uv.Length == 0 ? [] : [.. joined.Select(x => x.Uv / x.Count)],
            Painting = mesh.Painting,
            Submeshes = submeshes,
            Bounds = mesh.Bounds,
        };
        if (!mesh.IsSkinned)
            return coarse;
        // One corner speaks for the bones of its cell: mixing the weights of both legs would tie them together.
        coarse.Joints = [.. joined.Select(x => mesh.Joints[x.First])];
        coarse.Weights = [.. joined.Select(x => mesh.Weights[x.First])];
        coarse.BindPoses = mesh.BindPoses;
        return coarse;
    }

    int[] Triangles(int[] corners, int submesh)
    {
        var kept = new List<int>();
        var seen = new HashSet<(int, int, int)>();
        for (var i = 0; i + 2 < corners.Length; i += 3)
        {
            var (a, b, c) = (Join(corners[i], submesh), Join(corners[i + 1], submesh), Join(corners[i + 2], submesh));
            if (a != b && b != c && c != a && seen.Add(Turned(a, b, c)))
                kept.AddRange([a, b, c]);
        }
        return [.. kept];
    }

    int Join(int corner, int submesh)
    {
        var at = (mesh.Positions[corner] - origin) / size;
        var cell = ((int)at.X, (int)at.Y, (int)at.Z, submesh);
        if (!cells.TryGetValue(cell, out var index))
        {
            cells[cell] = index = joined.Count;
            joined.Add(new Joined(corner));
        }
        joined[index].Take(mesh, corner);
        return index;
    }

    /// <summary>The same triangle may begin at any of its corners.</summary>
    static (int, int, int) Turned(int a, int b, int c) => a < b && a < c ? (a, b, c) : b < c ? (b, c, a) : (c, a, b);

    sealed class Joined(int first)
    {
        public int First { get; } = first;

        public int Count { get; private set; }

        public Vector3 Position { get; private set; }

        public Vector3 Normal { get; private set; }

        public Vector2 Uv { get; private set; }

        public Color Color { get; private set; } = Color.Clear;

        public void Take(Mesh mesh, int corner)
        {
            Count++;
            Position += mesh.Positions[corner];
            if (mesh.Normals.Length > 0)
                Normal += mesh.Normals[corner];
            if (mesh.Uv.Length > 0)
                Uv += mesh.Uv[corner];
            if (mesh.Colors.Length == 0)
                return;
            var color = mesh.Colors[corner];
            Color = new Color(Color.R + color.R, Color.G + color.G, Color.B + color.B, Color.A + color.A);
        }
    }
}
