using System.Numerics;

namespace Zelk.Engine.Drawing;

/// <summary>
/// Where the processor draws, a finely coloured ground costs most: its triangles are smaller than the blocks that
/// pixels are worked out in. There its colours, with the pebbles on it, become a texture over a coarser mesh.
/// </summary>
sealed class GroundPicture
{
    const int LeastTriangles = 20000;

    const int MostTexels = 1024;

    /// <summary>Texels along one square of the coarser mesh.</summary>
    const int Coarseness = 6;

    readonly Mesh source;
    readonly Bounds box;
    readonly float texel;
    readonly int width;
    readonly int height;
    readonly Point[] points;
    int covered;

    GroundPicture(Mesh source)
    {
        (this.source, box) = (source, source.Bounds);
        texel = MathF.Max(box.Size.X, box.Size.Z) / MostTexels;
        (width, height) = ((int)(box.Size.X / texel) + 1, (int)(box.Size.Z / texel) + 1);
        points = new Point[width * height];
    }

    /// <summary>None for a mesh that is not a wide, flat, finely coloured ground.</summary>
    public static Mesh? Of(Mesh mesh)
    {
        if (mesh.IsSkinned || mesh.Submeshes is not [{ Length: > LeastTriangles * 3 }] || mesh.Colors.Length != mesh.Positions.Length
            || mesh.Normals.Length != mesh.Positions.Length || mesh.Bounds.Size.Y > mesh.Bounds.Size.X * 0.25f)
            return null;
        var picture = new GroundPicture(mesh);
        picture.Paint();
        return picture.covered > picture.points.Length * 0.97f ? picture.Coarse() : null;
    }

    void Paint()
    {
        var triangles = source.Triangles;
        for (var i = 0; i < triangles.Length; i += 3)
            Paint(triangles[i], triangles[i + 1], triangles[i + 2]);
    }

    void Paint(int a, int b, int c)
    {
        var (pa, pb, pc) = (Flat(a), Flat(b), Flat(c));
        var area = Cross(pb - pa, pc - pa);
        // Seen from above, the corners of an upward triangle run clockwise; others are undersides.
        if (area > -1e-6f)
            return;
        var (low, high) = (Vector2.Min(pa, Vector2.Min(pb, pc)), Vector2.Max(pa, Vector2.Max(pb, pc)));
        for (var y = Math.Max((int)MathF.Ceiling(low.Y - 0.001f), 0); y <= high.Y + 0.001f && y < height; y++)
            for (var x = Math.Max((int)MathF.Ceiling(low.X - 0.001f), 0); x <= high.X + 0.001f && x < width; x++)
            {
                var at = new Vector2(x, y);
                var (u, v) = (Cross(pc - at, pa - at) / area, Cross(pa - at, pb - at) / area);
                if (u < -0.01f || v < -0.01f || u + v > 1.01f)
                    continue;
                ref var point = ref points[(y * width) + x];
                var w = 1 - u - v;
                var height = (source.Positions[a].Y * w) + (source.Positions[b].Y * u) + (source.Positions[c].Y * v);
                var isNew = point.Normal == default;
                covered += isNew ? 1 : 0;
                // The highest thing gives the colour, the lowest the ground itself.
                if (isNew || height > point.Top)
                    (point.Top, point.Color) = (height, Mix(source.Colors[a], w, source.Colors[b], u, source.Colors[c], v));
                if (isNew || height < point.Height)
                    (point.Height, point.Normal) = (height, (source.Normals[a] * w) + (source.Normals[b] * u) + (source.Normals[c] * v));
            }
    }

    Mesh Coarse()
    {
        var (columns, rows) = ((width - 1 + Coarseness - 1) / Coarseness, (height - 1 + Coarseness - 1) / Coarseness);
        var (places, normals, uv) = (new List<Vector3>(), new List<Vector3>(), new List<Vector2>());
        var triangles = new List<int>();
        for (var row = 0; row <= rows; row++)
            for (var column = 0; column <= columns; column++)
            {
                var (x, y) = (Math.Min(column * Coarseness, width - 1), Math.Min(row * Coarseness, height - 1));
                var point = points[(y * width) + x];
                places.Add(new Vector3(box.Min.X + (x * texel), point.Height, box.Min.Z + (y * texel)));
                normals.Add(Maths.Normalize(point.Normal));
                uv.Add(new Vector2((x + 0.5f) / width, (y + 0.5f) / height));
                if (row == rows || column == columns)
                    continue;
                var i = (row * (columns + 1)) + column;
                triangles.AddRange([i, i + columns + 1, i + columns + 2, i + columns + 2, i + 1, i]);
            }
        return new Mesh { Positions = [.. places], Normals = [.. normals], Uv = [.. uv], Triangles = [.. triangles], Painting = Texture() };
    }

    Texture Texture()
    {
        var texture = new Texture(width, height);
        for (var i = 0; i < points.Length; i++)
        {
            var c = points[i].Color;
            texture[i % width, i / width] = new Color(MathF.Sqrt(c.R), MathF.Sqrt(c.G), MathF.Sqrt(c.B), c.A);
        }
        texture.MarkChanged();
        return texture;
    }

    Vector2 Flat(int corner) => new Vector2(source.Positions[corner].X - box.Min.X, source.Positions[corner].Z - box.Min.Z) / texel;

    static float Cross(Vector2 a, Vector2 b) => (a.X * b.Y) - (a.Y * b.X);

    static Color Mix(Color a, float w, Color b, float u, Color c, float v) =>
        new((a.R * w) + (b.R * u) + (c.R * v), (a.G * w) + (b.G * u) + (c.G * v), (a.B * w) + (b.B * u) + (c.B * v), (a.A * w) + (b.A * u) + (c.A * v));

    struct Point
    {
        public float Height;
        public float Top;
        public Vector3 Normal;
        public Color Color;
    }
}
