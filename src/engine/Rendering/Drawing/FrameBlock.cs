using System.Numerics;

namespace Zelk.Engine.Drawing;

/// <summary>The values that all shaders of a pass share, in the order of frame.glsl.</summary>
sealed unsafe class FrameBlock
{
    public const uint Binding = 0;
    public const int MostLamps = 64;

    const int Lamps = 25;

    readonly uint buffer;
    readonly Vector4[] values = new Vector4[Lamps + (MostLamps * 3)];

    public FrameBlock()
    {
        uint made;
        Gl.GenBuffers(1, &made);
        buffer = made;
    }

    /// <summary>Nearly 0 at night and 1 at noon.</summary>
    public float Daylight => MathF.Max(values[11].Y + (values[10].Y * 0.5f) - 0.25f, 0);

    public void SetView(in Matrix4x4 worldToClip, Vector3 eye, float seconds, int width, int height)
    {
        Write(worldToClip, 0);
        Matrix4x4.Invert(worldToClip, out var back);
        Write(back, 20);
        values[8] = new Vector4(eye, seconds);
        values[17] = new Vector4(width, height, 1f / width, 1f / height);
    }

    public void SetSun(in Matrix4x4 worldToShadow, Vector3 toSun, float blur, Color color)
    {
        Write(worldToShadow, 4);
        values[9] = new Vector4(toSun, blur);
        values[10] = Vector(color);
        var day = values[11].Y + (color.G * 0.5f);
        values[12].W = Maths.Clamp01((day - 0.45f) * 2);
    }

    public void SetAir(Surroundings air, bool hasFog, Vector4 wind, Vector4 clouds, Vector4 cloudLayers)
    {
        values[11] = Light(air.SkyLight);
        values[12] = Light(air.SideLight);
        values[13] = Light(air.GroundLight);
        values[14] = Light(air.FogColor) with { W = hasFog ? air.FogDensity : 0 };
        values[15] = new Vector4(air.FogStart, air.FogTop, air.FogThinning, 0.95f);
        values[16] = wind;
        values[18] = clouds;
        values[24] = cloudLayers;
    }

    /// <param name="shadowed">Where the lamps that throw shadows stand among all; -1 for none.</param>
    /// <param name="tile">Pixels along a tile of <see cref="LampTiles"/>.</param>
    public void SetLamps(Vector4 shadowed, int tile) => (values[19], values[18].W) = (shadowed, tile);

    public void SetLamp(int i, Vector4 place, Vector4 color, Vector4 way)
    {
        values[Lamps + i] = place;
        values[Lamps + MostLamps + i] = color;
        values[Lamps + (MostLamps * 2) + i] = way;
    }

    public void Send()
    {
        Gl.BindBuffer(GlName.UniformBuffer, buffer);
        fixed (Vector4* start = values)
            Gl.BufferData(GlName.UniformBuffer, values.Length * 16, start, GlName.StreamDraw);
        Gl.BindBufferBase(GlName.UniformBuffer, Binding, buffer);
    }

    void Write(in Matrix4x4 m, int at)
    {
        for (var row = 0; row < 4; row++)
            values[at + row] = new Vector4(m[row, 0], m[row, 1], m[row, 2], m[row, 3]);
    }

    static Vector4 Light(Color c) => Vector(c.ToLinear());

    static Vector4 Vector(Color c) => new(c.R, c.G, c.B, c.A);
}
