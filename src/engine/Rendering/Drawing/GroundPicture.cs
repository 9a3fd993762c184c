using System.Numerics;

namespace Zelk.Engine.Drawing;

/// <summary>
/// Where the processor draws, a finely coloured ground costs most: its triangles are smaller than the blocks that
/// pixels are worked out in. There its colours, with the pebbles on it, become a texture over a coarser mesh.
/// </summary>
sealed class GroundPicture
{
    const int LeastTriangles = 20000;

    const int MostTexels = 2048;

    /// <summary>Texels along one square of the coarser mesh.</summary>
    const int Coarseness = 12;

    const int Bands = 8;

    readonly Mesh source;
    readonly GroundLines across;
    readonly GroundLines along;
    readonly int width;
    readonly int height;
    readonly float[] tops;
    readonly Texture picture;
    readonly Corner[] corners;
    int covered;

    GroundPicture(Mesh source)
    {
        this.source = source;
        var (box, most) = (source.Bounds, MostTexels / Coarseness);
        var longest = MathF.Max(box.Size.X, box.Size.Z);
        across = new GroundLines(Array.ConvertAll(source.Positions, x => x.X), Math.Max((int)(most * box.Size.X / longest), 1));
        along = new GroundLines(Array.ConvertAll(source.Positions, x => x.Z), Math.Max((int)(most * box.Size.Z / longest), 1));
        (width, height) = ((across.Squares * Coarseness) + 1, (along.Squares * Coarseness) + 1);
        (tops, picture) = (new float[width * height], new Texture(width, height));
        Array.Fill(tops, float.NegativeInfinity);
        corners = new Corner[(across.Squares + 1) * (along.Squares + 1)];
    }

    /// <summary>None for a mesh that is not a wide, flat, finely coloured ground.</summary>
    public static Mesh? Of(Mesh mesh)
    {
        if (mesh.IsSkinned || mesh.Submeshes is not [{ Length: > LeastTriangles * 3 }] || mesh.Colors.Length != mesh.Positions.Length
            || mesh.Normals.Length != mesh.Positions.Length || mesh.Bounds.Size.Y > mesh.Bounds.Size.X * 0.25f)
            return null;
        var picture = new GroundPicture(mesh);
        picture.Paint();
        return picture.covered > picture.tops.Length * 0.97f ? picture.Coarse() : null;
    }

    void Paint()
    {
        var flat = Array.ConvertAll(source.Positions, x => new Vector2(across.At(x.X), along.At(x.Z)) * Coarseness);
        // The first to ask for the bytes makes them.
        _ = picture.Bytes;
        // Nobody waits for a ground longer than needed: each band of rows is painted by itself.
        var band = (height / Bands) + 1;
        Parallel.For(0, Bands, i => Paint(flat, i * band, Math.Min((i + 1) * band, height)));
        picture.MarkChanged();
        // Nobody reads it but the driver, which keeps a copy.
        picture.ComesFrom(static () => null);
    }

    void Paint(Vector2[] flat, int from, int to)
    {
        var (triangles, found) = (source.Triangles, 0);
        for (var i = 0; i < triangles.Length; i += 3)
            found += Paint(flat, triangles[i], triangles[i + 1], triangles[i + 2], from, to);
        Interlocked.Add(ref covered, found);
    }

    /// <summary>Gives the number of texels that had no ground before.</summary>
    int Paint(Vector2[] flat, int a, int b, int c, int from, int to)
    {
        var (pa, pb, pc) = (flat[a], flat[b], flat[c]);
        var area = Cross(pb - pa, pc - pa);
        // Seen from above, the corners of an upward triangle run clockwise; others are undersides.
        if (area > -1e-6f)
            return 0;
        var found = 0;
        var (low, high) = (Vector2.Min(pa, Vector2.Min(pb, pc)), Vector2.Max(pa, Vector2.Max(pb, pc)));
        for (var y = Math.Max((int)MathF.Ceiling(low.Y - 0.001f), from); y <= high.Y + 0.001f && y < to; y++)
            for (var x = Math.Max((int)MathF.Ceiling(low.X - 0.001f), 0); x <= high.X + 0.001f && x < width; x++)
            {
                var at = new Vector2(x, y);
                var (u, v) = (Cross(pc - at, pa - at) / area, Cross(pa - at, pb - at) / area);
                if (u < -0.01f || v < -0.01f || u + v > 1.01f)
                    continue;
                var w = 1 - u - v;
                var up = (source.Positions[a].Y * w) + (source.Positions[b].Y * u) + (source.Positions[c].Y * v);
                ref var top = ref tops[(y * width) + x];
                found += float.IsInfinity(top) ? 1 : 0;
                // The highest thing gives the colour, the lowest the ground itself.
                if (up > top)
                {
                    top = up;
                    picture[x, y] = Mix(source.Colors[a], w, source.Colors[b], u, source.Colors[c], v);
                }
                if (x % Coarseness != 0 || y % Coarseness != 0)
                    continue;
                ref var corner = ref corners[(y / Coarseness * (across.Squares + 1)) + (x / Coarseness)];
                if (corner.Normal == default || up < corner.Height)
                    (corner.Height, corner.Normal) = (up, (source.Normals[a] * w) + (source.Normals[b] * u) + (source.Normals[c] * v));
            }
        return found;
    }

    Mesh Coarse()
    {
        var (places, uv, triangles) = (new List<Vector3>(), new List<Vector2>(), new List<int>());
        for (var row = 0; row <= along.Squares; row++)
            for (var column = 0; column <= across.Squares; column++)
            {
                var i = places.Count;
                places.Add(new Vector3(across[column], corners[i].Height, along[row]));
                uv.Add(new Vector2(((column * Coarseness) + 0.5f) / width, ((row * Coarseness) + 0.5f) / height));
                if (row < along.Squares && column < across.Squares)
                    triangles.AddRange([i, i + across.Squares + 1, i + across.Squares + 2, i + across.Squares + 2, i + 1, i]);
            }
        return new Mesh
        {
            Positions = [.. places],
            Normals = Array.ConvertAll(corners, x => Maths.Normalize(x.Normal)),
            Uv = [.. uv],
            Triangles = [.. triangles],
            Painting = picture,
        };
    }

    static float Cross(Vector2 a, Vector2 b) => (a.X * b.Y) - (a.Y * b.X);

    /// <summary>Kept as roots, which spares the dark tones.</summary>
    static Color Mix(Color a, float w, Color b, float u, Color c, float v) => new(
        MathF.Sqrt((a.R * w) + (b.R * u) + (c.R * v)),
        MathF.Sqrt((a.G * w) + (b.G * u) + (c.G * v)),
        MathF.Sqrt((a.B * w) + (b.B * u) + (c.B * v)),
        (a.A * w) + (b.A * u) + (c.A * v));

    struct Corner
    {
        public float Height;
        public Vector3 Normal;
    }
}
