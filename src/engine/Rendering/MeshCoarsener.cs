using System.Numerics;

namespace Zelk.Engine;

/// <summary>
/// Draws all corners of a mesh that lie in one cell of a grid together, and drops the triangles that vanish. Corners
/// that face the same way become one.
/// </summary>
public sealed class MeshCoarsener
{
    readonly Mesh mesh;
    readonly bool facets;
    readonly Dictionary<(int X, int Y, int Z), Spot> spots = [];
    readonly Dictionary<(Spot Spot, int Side, int Submesh), int> sides = [];
    readonly List<Joined> joined = [];
    readonly Vector3 origin;
    readonly float size;

    MeshCoarsener(Mesh mesh, int across, bool facets)
    {
        (this.mesh, this.facets) = (mesh, facets && mesh.Normals.Length > 0);
        origin = mesh.Bounds.Min;
        var extent = mesh.Bounds.Size;
        size = MathF.Max(MathF.Max(extent.X, MathF.Max(extent.Y, extent.Z)) / across, 1e-5f);
    }

    /// <param name="mesh">It stays as it is.</param>
    /// <param name="across">Cells along its longest side.</param>
    /// <param name="facets">Keeps edges hard, which takes more corners.</param>
    public static Mesh Coarsen(Mesh mesh, int across, bool facets = true) => new MeshCoarsener(mesh, across, facets).Make();

    Mesh Make()
    {
        var submeshes = mesh.Submeshes.Select(Triangles).ToArray();
        var coarse = new Mesh
        {
            Name = mesh.Name,
            Positions = [.. joined.Select(x => x.Spot.Middle)],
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
        var cell = ((int)at.X, (int)at.Y, (int)at.Z);
        if (!spots.TryGetValue(cell, out var spot))
            spots[cell] = spot = new Spot();
        spot.Take(mesh.Positions[corner]);
        var side = (spot, facets ? SideOf(mesh.Normals[corner]) : 0, submesh);
        if (!sides.TryGetValue(side, out var index))
        {
            sides[side] = index = joined.Count;
            joined.Add(new Joined(corner, spot));
        }
        joined[index].Take(mesh, corner);
        return index;
    }

    /// <summary>One of 26 ways to face.</summary>
    static int SideOf(Vector3 normal) => ((int)MathF.Round(normal.X) * 9) + ((int)MathF.Round(normal.Y) * 3) + (int)MathF.Round(normal.Z);

    /// <summary>The same triangle may begin at any of its corners.</summary>
    static (int, int, int) Turned(int a, int b, int c) => a < b && a < c ? (a, b, c) : b < c ? (b, c, a) : (c, a, b);

    /// <summary>Where all corners of a cell meet, so that no gaps open between them.</summary>
    sealed class Spot
    {
        Vector3 sum;
        int count;

        public Vector3 Middle => sum / count;

        public void Take(Vector3 place) => (sum, count) = (sum + place, count + 1);
    }

    sealed class Joined(int first, Spot spot)
    {
        public int First { get; } = first;

        public Spot Spot { get; } = spot;

        public int Count { get; private set; }

        public Vector3 Normal { get; private set; }

        public Vector2 Uv { get; private set; }

        public Color Color { get; private set; } = Color.Clear;

        public void Take(Mesh mesh, int corner)
        {
            Count++;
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
