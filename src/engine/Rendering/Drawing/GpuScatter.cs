/*
 * Holds the placements and tints of a scatter in one buffer, for drawing many instances at once.
 * Of finds the twin on the scatter and uploads again when the versions differ; Buffer and Tints
 * then tell where the instance data begins.
 */
using System.Numerics;

namespace Zelk.Engine.Drawing;

/// <summary>The places of a scatter on the card.</summary>
sealed unsafe class GpuScatter : IDisposable
{
    int version;

    GpuScatter()
    {
    }

    ~GpuScatter() => GpuTrash.Add(GpuKind.Buffer, Buffer);

    public uint Buffer { get; } = Gl.New(Gl.GenBuffers);

    /// <summary>Where the tints begin, behind all places.</summary>
    public int Tints { get; private set; }

    public static GpuScatter Of(Scatter scatter)
    {
        if (scatter.Twin is not GpuScatter twin)
            scatter.Twin = twin = new GpuScatter();
        if (twin.version != scatter.Version)
            twin.Upload(scatter);
        return twin;
    }

    public void Dispose()
    {
        GpuTrash.Add(GpuKind.Buffer, Buffer);
        GC.SuppressFinalize(this);
    }

    void Upload(Scatter scatter)
    {
        version = scatter.Version;
        // Four rows for each entry: three for its placement and one for its tint. With two
        // entries, rows 0 to 5 hold placements and rows 6 and 7 tints. An empty scatter still gets
        // four rows, so the buffer has a size.
        var rows = new Vector4[Math.Max(scatter.Sorted.Length, 1) * 4];
        Tints = scatter.Sorted.Length * InstanceBuffer.Size;
        for (var i = 0; i < scatter.Sorted.Length; i++)
        {
            var (place, tint) = scatter.Sorted[i];
            InstanceBuffer.Write(place, rows.AsSpan(i * 3));
            tint = tint.ToLinear();
            rows[(scatter.Sorted.Length * 3) + i] = new Vector4(tint.R, tint.G, tint.B, 1);
        }
        Gl.BindBuffer(GlName.ArrayBuffer, Buffer);
        fixed (Vector4* start = rows)
            Gl.BufferData(GlName.ArrayBuffer, rows.Length * 16, start, GlName.StaticDraw);
    }
}
