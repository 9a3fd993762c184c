/*
 * Keeps a mesh's vertices, indices and optional skin in OpenGL buffers, tied together by one
 * vertex array. Of finds the twin stored on the mesh and uploads again when the version numbers
 * differ; the caller then binds Array, points it at instance data where needed, and draws. Uploads
 * pack into static arrays shared by all meshes, so they must not run on two threads at once.
 * Buffers are given back through GpuTrash, by Dispose or by the finalizer.
 */
using System.Numerics;

namespace Zelk.Engine.Drawing;

/// <summary>A mesh on the card.</summary>
sealed unsafe class GpuMesh : IDisposable
{
    /// <summary>
    /// Follows places 6 to 8, which hold an instance's placement. While the attribute is switched
    /// off, shaders read the constant white that GlState.Reset sets.
    /// </summary>
    public const uint TintPlace = 9;

    // Shared by all uploads: some meshes change every frame.
    static GpuVertex[] packed = new GpuVertex[4096];
    /// <summary>
    /// Grows but does not shrink. Entries beyond the current mesh's count are left over from
    /// earlier uploads, so the count must go along with the array.
    /// </summary>
    static int[] packedIndices = new int[16384];

    readonly uint vertices;
    readonly uint indices;
    /// <summary>
    /// Stays 0 for a mesh without a skin; Upload tests for that, and GpuTrash ignores the name 0.
    /// </summary>
    readonly uint skin;
    readonly uint array;
    /// <summary>
    /// The mesh version last uploaded. Changes to a mesh reach the card only if its Version changes
    /// with them.
    /// </summary>
    int version;
    (uint Buffer, int Offset) places;
    (int First, int Count)[] ranges = [];
    MeshPieces? pieces;

    GpuMesh(bool skinned)
    {
        array = Gl.New(Gl.GenVertexArrays);
        vertices = Gl.New(Gl.GenBuffers);
        indices = Gl.New(Gl.GenBuffers);
        Gl.BindVertexArray(array);
        // The vertex array remembers its index buffer, so it must be bound before this line.
        Gl.BindBuffer(GlName.ElementArrayBuffer, indices);
        Gl.BindBuffer(GlName.ArrayBuffer, vertices);
        // The offsets have to match the fields of GpuVertex: position at byte 0, packed normal at
        // 12, colour at 16, and texture coordinates as two half floats at 20.
        Attribute(0, 3, GlName.Float, 0, 0, GpuVertex.Size);
        Attribute(1, 4, GlName.Int2101010, 1, 12, GpuVertex.Size);
        Attribute(2, 4, GlName.UnsignedByte, 1, 16, GpuVertex.Size);
        Attribute(3, 2, GlName.HalfFloat, 0, 20, GpuVertex.Size);
        if (!skinned)
        {
            // A placement takes three attributes of four floats, and the divisor 1 moves them on
            // once per instance instead of once per vertex. Their pointers are set later, by
            // ReadPlaces.
            for (var i = 6u; i < 9; i++)
            {
                Gl.EnableVertexAttribArray(i);
                Gl.VertexAttribDivisor(i, 1);
            }
            return;
        }
        skin = Gl.New(Gl.GenBuffers);
        Gl.BindBuffer(GlName.ArrayBuffer, skin);
        // Eight bytes per vertex, as PackSkin writes them: four joint numbers read as they are,
        // then four weights scaled from 0..255 to 0..1.
        Attribute(4, 4, GlName.UnsignedByte, 0, 0, 8);
        Attribute(5, 4, GlName.UnsignedByte, 1, 4, 8);
    }

    ~GpuMesh() => Release();

    public uint Array => array;

    /// <inheritdoc cref="Mesh.Painting"/>
    public Texture? Colors { get; private set; }

    public int RangeCount => ranges.Length;

    /// <summary>The mesh's twin, made or brought up to date.</summary>
    public static GpuMesh Of(Mesh mesh)
    {
        if (mesh.Twin is not GpuMesh twin)
            mesh.Twin = twin = new GpuMesh(mesh.IsSkinned);
        if (twin.version != mesh.Version)
            twin.Upload(mesh);
        return twin;
    }

    public int CountOf(int submesh) => submesh < ranges.Length ? ranges[submesh].Count : 0;

    /// <summary>Draws one submesh, or all of them with -1. The vertex array must be bound.</summary>
    public void Draw(int submesh, int instances)
    {
        // Submeshes lie one after another in the index buffer, so a single call from 0 to Total
        // covers them all.
        var (first, count) = submesh < 0 ? (0, Total) : ranges[submesh];
        if (count > 0)
            Gl.DrawElementsInstanced(GlName.Triangles, count, GlName.UnsignedInt, (void*)(first * 4), instances);
    }

    /// <summary>Tells the bound vertex array where the placements of the drawn instances begin.</summary>
    public void ReadPlaces(uint buffer, int offset)
    {
        if (places == (buffer, offset))
            return;
        places = (buffer, offset);
        Gl.BindBuffer(GlName.ArrayBuffer, buffer);
        // Each placement is 48 bytes, three rows of 16. With an offset of 96 the rows are read
        // from 96, 112 and 128.
        for (var i = 0; i < 3; i++)
            Gl.VertexAttribPointer((uint)(6 + i), 4, GlName.Float, 0, 48, (void*)(offset + (i * 16)));
    }

    /// <summary>Lets the bound vertex array read a tint for each instance; switch the attribute off afterwards.</summary>
    public static void ReadTints(uint buffer, int offset)
    {
        // The pointer and divisor go into whichever vertex array is bound. If the attribute stayed
        // on, later draws of that mesh would read this buffer instead of the constant tint.
        Gl.BindBuffer(GlName.ArrayBuffer, buffer);
        Attribute(TintPlace, 4, GlName.Float, 0, offset, 16);
        Gl.VertexAttribDivisor(TintPlace, 1);
    }

    /// <summary>Draws one submesh of a single thing, leaving out what the view does not reach.</summary>
    public void Draw(int submesh, in Frustum frustum, in Matrix4x4 place)
    {
        if (pieces is null || submesh < 0)
        {
            Draw(submesh, 1);
            return;
        }
        // Next moves the piece counter on and hands out one range of indices at a time, until it
        // returns false.
        var piece = 0;
        while (pieces.Next(ref piece, frustum, place, out var first, out var count))
            Gl.DrawElementsInstanced(GlName.Triangles, count, GlName.UnsignedInt, (void*)(first * 4), 1);
    }

    public void Dispose()
    {
        Release();
        GC.SuppressFinalize(this);
    }

    /// <summary>
    /// Ranges follow each other without gaps, so the end of the last is the sum of all: (0, 6) and
    /// (6, 3) give 9.
    /// </summary>
    int Total => ranges.Length == 0 ? 0 : ranges[^1].First + ranges[^1].Count;

    internal static void Attribute(uint place, int size, uint kind, byte normalized, int offset, int stride)
    {
        Gl.EnableVertexAttribArray(place);
        Gl.VertexAttribPointer(place, size, kind, normalized, stride, (void*)offset);
    }

    void Upload(Mesh mesh)
    {
        version = mesh.Version;
        Colors = mesh.Painting;
        var (positions, normals, colors, uv) = (mesh.Positions, mesh.Normals, mesh.Colors, mesh.Uv);
        // Doubling leaves room to spare, so a mesh that grows a little each frame does not need a
        // new array each time.
        if (packed.Length < positions.Length)
            packed = new GpuVertex[positions.Length * 2];
        for (var i = 0; i < positions.Length; i++)
            packed[i] = new GpuVertex(
                positions[i],
                i < normals.Length ? normals[i] : Vector3.UnitY,
                i < colors.Length ? colors[i] : Color.White,
                i < uv.Length ? uv[i] : default);
        // Must come before Fill binds the index buffer, or that binding would land in the vertex
        // array of another mesh. Unbinding at the end protects this one in the same way.
        Gl.BindVertexArray(array);
        Fill(vertices, GlName.ArrayBuffer, packed, positions.Length);
        if (skin != 0)
        {
            var bytes = PackSkin(mesh);
            Fill(skin, GlName.ArrayBuffer, bytes, bytes.Length);
        }
        var count = PackIndices(mesh);
        Fill(indices, GlName.ElementArrayBuffer, packedIndices, count);
        Gl.BindVertexArray(0);
    }

    int PackIndices(Mesh mesh)
    {
        if (ranges.Length != mesh.Submeshes.Length)
            ranges = new (int, int)[mesh.Submeshes.Length];
        var total = 0;
        for (var i = 0; i < ranges.Length; i++)
        {
            ranges[i] = (total, mesh.Submeshes[i].Length);
            total += mesh.Submeshes[i].Length;
        }
        // Made anew with each upload, since the order in Sorted is what gets written below and
        // what the ranges from Next refer to.
        pieces = MeshPieces.Of(mesh);
        if (packedIndices.Length < total)
            packedIndices = new int[total * 2];
        var corners = mesh.Positions.Length;
        var at = 0;
        // The cast to uint turns negative numbers into huge ones, so one comparison catches both
        // ends. With 100 vertices, -1 and 100 both become 0, and the card reads no vertex outside
        // the buffer.
        foreach (var triangles in mesh.Submeshes)
            foreach (var corner in pieces?.Sorted ?? triangles)
                packedIndices[at++] = (uint)corner < (uint)corners ? corner : 0;
        return total;
    }

    static byte[] PackSkin(Mesh mesh)
    {
        var bytes = new byte[Math.Max(mesh.Joints.Length, 1) * 8];
        for (var i = 0; i < mesh.Joints.Length; i++)
        {
            var weights = mesh.Weights[i];
            var sum = weights.X + weights.Y + weights.Z + weights.W;
            // A vertex without weights follows its first joint fully; dividing by a sum of 0 would
            // give no usable numbers.
            weights = sum > 0 ? weights / sum : Vector4.UnitX;
            var left = 255;
            // Runs backwards so that the first weight comes last. Weights of 0.5, 0.25, 0.25 and 0
            // give 0, 64 and 64 from the back, and the first takes the remaining 127, which makes
            // 255.
            for (var part = 3; part >= 0; part--)
            {
                bytes[(i * 8) + part] = (byte)mesh.Joints[i][part];
                // The first takes what rounding leaves, so that the four always add up to the whole.
                var share = part == 0 ? left : Math.Min((int)MathF.Round(weights[part] * 255), left);
                bytes[(i * 8) + 4 + part] = (byte)share;
                left -= share;
            }
        }
        return bytes;
    }

    static void Fill<T>(uint buffer, uint target, T[] data, int count) where T : unmanaged
    {
        Gl.BindBuffer(target, buffer);
        // At least one element is sent, so the buffer is not empty even for an empty mesh. The
        // array must therefore hold one, as the shared arrays and PackSkin's result do.
        fixed (T* start = data)
            Gl.BufferData(target, Math.Max(count, 1) * sizeof(T), start, GlName.StaticDraw);
    }

    void Release()
    {
        // Only queues the names, because the finalizer runs on a thread that must not call OpenGL.
        GpuTrash.Add(GpuKind.VertexArray, array);
        GpuTrash.Add(GpuKind.Buffer, vertices);
        GpuTrash.Add(GpuKind.Buffer, indices);
        GpuTrash.Add(GpuKind.Buffer, skin);
    }
}
