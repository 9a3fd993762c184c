using System.Numerics;

namespace Zelk.Engine.Drawing;

/// <summary>Where each drawn thing stands: three rows a thing, so that equal meshes are drawn in one call.</summary>
sealed unsafe class InstanceBuffer
{
    public const int Size = 48;

    readonly uint buffer = Gl.New(Gl.GenBuffers);
    Vector4[] rows = new Vector4[3 * 1024];
    int count;

    public static void Write(in Matrix4x4 m, Span<Vector4> to)
    {
        to[0] = new Vector4(m.M11, m.M21, m.M31, m.M41);
        to[1] = new Vector4(m.M12, m.M22, m.M32, m.M42);
        to[2] = new Vector4(m.M13, m.M23, m.M33, m.M43);
    }

    public void Begin() => count = 0;

    public int Add(in Matrix4x4 place)
    {
        if ((count + 1) * 3 > rows.Length)
            Array.Resize(ref rows, rows.Length * 2);
        Write(place, rows.AsSpan(count * 3));
        return count++;
    }

    public int Add(Particles particles)
    {
        while ((count + particles.Count) * 3 > rows.Length)
            Array.Resize(ref rows, rows.Length * 2);
        particles.Write(rows.AsSpan(count * 3));
        count += particles.Count;
        return count - particles.Count;
    }

    public void Send()
    {
        Gl.BindBuffer(GlName.ArrayBuffer, buffer);
        fixed (Vector4* start = rows)
            Gl.BufferData(GlName.ArrayBuffer, Math.Max(count, 1) * Size, start, GlName.StreamDraw);
    }

    /// <summary>Lets a mesh, whose vertex array is bound, read from the given thing on.</summary>
    public void Attach(GpuMesh mesh, int first) => mesh.ReadPlaces(buffer, first * Size);
}
