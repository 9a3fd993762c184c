using System.Numerics;
using System.Runtime.InteropServices;

namespace Zelk.Engine.Drawing;

/// <summary>One corner as the card reads it.</summary>
[StructLayout(LayoutKind.Sequential)]
readonly struct GpuVertex(Vector3 position, Vector3 normal, Color color, Vector2 uv)
{
    public const int Size = 24;

    readonly Vector3 position = position;
    readonly uint normal = Pack(normal);
    readonly uint color = Pack(color);
    readonly Half u = (Half)uv.X;
    readonly Half v = (Half)uv.Y;

    static uint Pack(Vector3 n) => Ten(n.X) | (Ten(n.Y) << 10) | (Ten(n.Z) << 20);

    static uint Ten(float x) => (uint)(int)MathF.Round(Math.Clamp(x, -1, 1) * 511) & 1023;

    // Square roots keep dark colours apart in eight bits; the shaders square them again.
    static uint Pack(Color c) => Root(c.R) | (Root(c.G) << 8) | (Root(c.B) << 16) | (Eight(c.A) << 24);

    static uint Root(float x) => Eight(MathF.Sqrt(Maths.Clamp01(x)));

    static uint Eight(float x) => (uint)MathF.Round(Maths.Clamp01(x) * 255);
}
