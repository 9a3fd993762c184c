/*
 * Checks that MeshCoarsener removes triangles without harming bounds, colours, winding or hard
 * edges. Sheet gives a flat grid with many triangles to spare, and Box a cube whose sides share no
 * points, so that merging across an edge would show in its normals.
 */
using System.Numerics;
using Xunit;

namespace Zelk.Engine.Tests;

public class MeshCoarsenerTests
{
    [Fact]
    public void A_coarse_copy_keeps_outline_colours_and_sides_with_fewer_triangles()
    {
        var mesh = Sheet(40);
        var coarse = MeshCoarsener.Coarsen(mesh, 8);
        // Sheet(40) has 40 * 40 * 2 = 3200 triangles, or 9600 indices, so at most 960 indices may
        // be left.
        Assert.InRange(coarse.Triangles.Length, 3, mesh.Triangles.Length / 10);
        Assert.Equal(mesh.Bounds, coarse.Bounds);
        Assert.All(coarse.Colors, x => Assert.Equal((1f, 1f), (MathF.Round(x.R, 4), MathF.Round(x.A, 4))));
        for (var i = 0; i < coarse.Triangles.Length; i += 3)
        {
            var (a, b, c) = (coarse.Positions[coarse.Triangles[i]], coarse.Positions[coarse.Triangles[i + 1]], coarse.Positions[coarse.Triangles[i + 2]]);
            Assert.True(Vector3.Cross(b - a, c - a).Y > 0, "A triangle turned over.");
        }
    }

    [Fact]
    public void Edges_stay_hard_and_closed_unless_only_the_shape_counts()
    {
        var box = Box();
        var coarse = MeshCoarsener.Coarsen(box, 4);
        Assert.Equal(box.Normals.ToHashSet(), coarse.Normals.ToHashSet());
        // The corners of neighbouring sides must still meet in the same 8 places, or gaps would
        // open. Without facets the 24 points melt into 8.
        Assert.Equal(8, coarse.Positions.Distinct().Count());
        Assert.Equal(8, MeshCoarsener.Coarsen(box, 4, facets: false).Positions.Length);
    }

    /// <summary>Each of its six sides has corners of its own.</summary>
    static Mesh Box()
    {
        var (places, normals, triangles) = (new List<Vector3>(), new List<Vector3>(), new List<int>());
        foreach (var side in new[] { Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ, -Vector3.UnitX, -Vector3.UnitY, -Vector3.UnitZ })
        {
            // Shifting the coordinates of an axis by one gives another axis at a right angle to
            // it, and the cross product gives the third.
            var up = new Vector3(side.Y, side.Z, side.X);
            var right = Vector3.Cross(side, up);
            // The indices count from places.Count, so they must be added before the corners. In
            // this order the triangles face outward, along side.
            triangles.AddRange([places.Count, places.Count + 1, places.Count + 2, places.Count, places.Count + 2, places.Count + 3]);
            places.AddRange([side - up - right, side + up - right, side + up + right, side - up + right]);
            normals.AddRange([side, side, side, side]);
        }
        return new Mesh { Positions = [.. places], Normals = [.. normals], Triangles = [.. triangles] };
    }

    /// <summary>A flat red square that faces upward.</summary>
    static Mesh Sheet(int side)
    {
        var places = new List<Vector3>();
        var triangles = new List<int>();
        for (var z = 0; z <= side; z++)
            for (var x = 0; x <= side; x++)
            {
                places.Add(new Vector3(x, 0, z));
                // A row has side + 1 points, so i + side + 1 is the neighbour in the next row.
                // Points in the last row or column start no square.
                var i = places.Count - 1;
                if (x < side && z < side)
                    triangles.AddRange([i, i + side + 1, i + side + 2, i + side + 2, i + 1, i]);
            }
        return new Mesh { Positions = [.. places], Colors = [.. places.Select(_ => new Color(1, 0, 0))], Triangles = [.. triangles] };
    }
}
