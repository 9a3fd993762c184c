using System.Numerics;
using System.Runtime.InteropServices;

namespace Zelk.Engine.Drawing;

/// <summary>The bones of all skinned things of a frame, written once however many passes draw them.</summary>
sealed unsafe class BoneBuffer
{
    public const uint Binding = 1;

    /// <summary>The size of the shaders' block: a range bound to it may not be shorter.</summary>
    const int BlockSize = 768 * 16;

    const int Alignment = 256 / 16;

    readonly uint buffer = Gl.New(Gl.GenBuffers);
    Vector4[] rows = new Vector4[4096];
    int used;
    int sent;
    int frame;

    public void Begin()
    {
        frame++;
        used = sent = 0;
    }

    /// <summary>Where the renderer's bones lie, for <see cref="Bind"/>.</summary>
    public int Place(SkinnedRenderer renderer)
    {
        if (renderer.BonesFrame == frame)
            return renderer.BonesPlace;
        (renderer.BonesFrame, renderer.BonesPlace) = (frame, used);
        var (bones, poses) = (renderer.Bones, renderer.BindPoses);
        var count = Math.Min(Math.Min(bones.Length, poses.Length), BlockSize / 48);
        while (rows.Length < used + (count * 3) + (BlockSize / 16))
            Array.Resize(ref rows, rows.Length * 2);
        for (var i = 0; i < count; i++)
        {
            var bone = bones[i];
            var matrix = poses[i] * (bone == null ? renderer.SceneObject.World : bone.World);
            InstanceBuffer.Write(matrix, rows.AsSpan(used + (i * 3)));
        }
        used = (used + (count * 3) + Alignment - 1) / Alignment * Alignment;
        return renderer.BonesPlace;
    }

    public void Send()
    {
        if (sent == used)
            return;
        sent = used;
        Gl.BindBuffer(GlName.UniformBuffer, buffer);
        fixed (Vector4* start = rows)
            Gl.BufferData(GlName.UniformBuffer, (used * 16) + BlockSize, start, GlName.StreamDraw);
    }

    public void Bind(int place) => Gl.BindBufferRange(GlName.UniformBuffer, Binding, buffer, place * 16, BlockSize);
}
