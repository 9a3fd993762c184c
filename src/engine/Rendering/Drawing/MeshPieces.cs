using System.Numerics;

namespace Zelk.Engine.Drawing;

/// <summary>
/// Cuts large meshes, such as the ground, into squares, so that only those in view are drawn.
/// </summary>
sealed class MeshPieces
{
    const int LeastTriangles = 6000;
    const int Columns = 8;

    readonly List<Piece> pieces = [];

    public static MeshPieces? Of(Mesh mesh) =>
        !mesh.IsSkinned && mesh.Submeshes is [{ Length: > LeastTriangles * 3 }] ? new MeshPieces(mesh) : null;

    /// <summary>Sorts the corners of the triangles in place by the square they lie in.</summary>
    MeshPieces(Mesh mesh)
    {
        var (triangles, places, all) = (mesh.Triangles, mesh.Positions, mesh.Bounds);
        var size = Vector3.Max(all.Size, new Vector3(0.01f)) / Columns;
        var order = new int[triangles.Length / 3];
        // In a square they stay in the mesh's order: neighbours then share corners that were just worked out.
        var squares = new long[order.Length];
        for (var i = 0; i < order.Length; i++)
        {
            var at = (places[triangles[i * 3]] - all.Min) / size;
            squares[i] = ((((long)Math.Clamp((int)at.Z, 0, Columns - 1) * Columns) + Math.Clamp((int)at.X, 0, Columns - 1)) << 32) + i;
            order[i] = i;
        }
        Array.Sort(squares, order);
        Sorted = new int[triangles.Length];
        for (var i = 0; i < order.Length; i++)
        {
            if (i == 0 || squares[i] >> 32 != squares[i - 1] >> 32)
                pieces.Add(new Piece(i * 3, 0, Bounds.Nothing));
            var box = pieces[^1].Bounds;
            for (var corner = 0; corner < 3; corner++)
            {
                var from = triangles[(order[i] * 3) + corner];
                Sorted[(i * 3) + corner] = from;
                box = box.With(places[from]);
            }
            pieces[^1] = pieces[^1] with { Count = pieces[^1].Count + 3, Bounds = box };
        }
    }

    public int[] Sorted { get; }

    /// <summary>Finds the next run of neighbouring pieces in view, from the given piece on; false when none is left.</summary>
    public bool Next(ref int from, in Frustum frustum, in Matrix4x4 place, out int first, out int count)
    {
        (first, count) = (0, 0);
        for (; from < pieces.Count; from++)
        {
            if (frustum.Meets(pieces[from].Bounds.Transform(place)))
            {
                first = count == 0 ? pieces[from].First : first;
                count += pieces[from].Count;
            }
            else if (count > 0)
                return true;
        }
        return count > 0;
    }

    readonly record struct Piece(int First, int Count, Bounds Bounds);
}
