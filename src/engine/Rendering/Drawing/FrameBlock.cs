/*
 * Gathers a pass's shared shader values in memory; Send then uploads them in one piece and binds
 * them for the shaders. The setters overlap, so their order matters: SetAir overwrites SideLight
 * and Clouds whole, while SetSun and SetLamps each put a number into the W of one of them. SetAir
 * therefore comes first, and Send after the last setter.
 */
using System.Numerics;

namespace Zelk.Engine.Drawing;

/// <summary>The values that all shaders of a pass share.</summary>
sealed unsafe class FrameBlock
{
    public const uint Binding = 0;
    public const int MostLamps = 64;

    readonly uint buffer = Gl.New(Gl.GenBuffers);
    FrameValues values;

    /// <summary>Nearly 0 at night and 1 at noon.</summary>
    public float Daylight => MathF.Max(values.SkyLight.Y + (values.SunColor.Y * 0.5f) - 0.25f, 0);

    public void SetView(in Matrix4x4 worldToClip, Vector3 eye, float seconds, int width, int height)
    {
        values.WorldToClip = worldToClip;
        Matrix4x4.Invert(worldToClip, out values.ClipToWorld);
        values.Eye = new Vector4(eye, seconds);
        values.Screen = new Vector4(width, height, 1f / width, 1f / height);
    }

    public void SetSun(in Matrix4x4 worldToShadow, Vector3 toSun, float blur, Color color)
    {
        values.WorldToShadow = worldToShadow;
        values.SunWay = new Vector4(toSun, blur);
        values.SunColor = Vector(color);
        // Reads the sky light that SetAir stored. With SkyLight.Y 0.4 and green 0.6, day is 0.7
        // and W becomes 0.5; W is 0 up to a day of 0.45 and 1 from 0.95.
        var day = values.SkyLight.Y + (color.G * 0.5f);
        values.SideLight.W = Maths.Clamp01((day - 0.45f) * 2);
    }

    public void SetAir(Surroundings air, bool hasFog, Vector4 wind, Vector4 clouds, Vector4 cloudLayers)
    {
        values.SkyLight = Light(air.SkyLight);
        values.SideLight = Light(air.SideLight);
        values.GroundLight = Light(air.GroundLight);
        // A density of 0 stands for no fog.
        values.FogColor = Light(air.FogColor) with { W = hasFog ? air.FogDensity : 0 };
        values.FogShape = new Vector4(air.FogStart, air.FogTop, air.FogThinning, 0.95f);
        values.Wind = wind;
        values.Clouds = clouds;
        values.CloudLayers = cloudLayers;
    }

    /// <param name="shadowed">Where the lamps that throw shadows stand among all; -1 for none.</param>
    /// <param name="tile">Pixels along a tile of <see cref="LampTiles"/>.</param>
    public void SetLamps(Vector4 shadowed, int tile) => (values.LampShadow, values.Clouds.W) = (shadowed, tile);

    /// <summary>
    /// The index runs from 0 to MostLamps - 1; beyond that the inline array throws.
    /// </summary>
    public void SetLamp(int i, Vector4 place, Vector4 color, Vector4 way) =>
        (values.LampPlace[i], values.LampColor[i], values.LampWay[i]) = (place, color, way);

    public void Send()
    {
        // BufferData replaces the whole storage, so draws already handed over keep the values they
        // were given.
        Gl.BindBuffer(GlName.UniformBuffer, buffer);
        fixed (FrameValues* start = &values)
            Gl.BufferData(GlName.UniformBuffer, sizeof(FrameValues), start, GlName.StreamDraw);
        Gl.BindBufferBase(GlName.UniformBuffer, Binding, buffer);
    }

    static Vector4 Light(Color c) => Vector(c.ToLinear());

    static Vector4 Vector(Color c) => new(c.R, c.G, c.B, c.A);
}
