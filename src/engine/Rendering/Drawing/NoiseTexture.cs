/*
 * Fills a square texture with noise worked out on the processor and returns its name. Each of the
 * four channels gets a pattern of its own, because the channel number seeds the hash behind the
 * lattice values.
 */
namespace Zelk.Engine.Drawing;

/// <summary>Soft clouds that repeat without a seam: for shadows of clouds, waves and smoke.</summary>
static unsafe class NoiseTexture
{
    const int Size = 128;

    public static uint Make()
    {
        var pixels = new byte[Size * Size * 4];
        for (var y = 0; y < Size; y++)
            for (var x = 0; x < Size; x++)
                for (var part = 0; part < 4; part++)
                    pixels[(((y * Size) + x) * 4) + part] = (byte)(Clouds(x, y, part) * 255);
        var made = Gl.New(Gl.GenTextures);
        TextureUnits.Edit(made);
        fixed (byte* start = pixels)
            Gl.TexImage2D(GlName.Texture2D, 0, GlName.Rgba8, Size, Size, 0, GlName.Rgba, GlName.UnsignedByte, start);
        GpuTexture.Smooth();
        Gl.TexParameteri(GlName.Texture2D, GlName.WrapS, GlName.Repeat);
        Gl.TexParameteri(GlName.Texture2D, GlName.WrapT, GlName.Repeat);
        return made;
    }

    /// <summary>
    /// Adds layers of 4, 8, 16 and 32 cells, each half as strong as the one before; dividing by
    /// their total weight, 1.875, brings the sum back to 0 to 1.
    /// </summary>
    static float Clouds(int x, int y, int seed)
    {
        var (sum, weight, strength) = (0f, 0f, 1f);
        for (var cells = 4; cells <= 32; cells *= 2)
        {
            sum += strength * Smooth(x * cells / (float)Size, y * cells / (float)Size, cells, seed);
            weight += strength;
            strength *= 0.5f;
        }
        // Averaged layers crowd around 0.5, so they are spread from there: 0.7 becomes 0.8, and
        // anything below 1/6 or above 5/6 is cut off.
        return Maths.Clamp01((((sum / weight) - 0.5f) * 1.5f) + 0.5f);
    }

    static float Smooth(float x, float y, int cells, int seed)
    {
        var (left, low) = ((int)x, (int)y);
        // Easing flattens the slope at cell borders, which would otherwise show as creases.
        var (u, v) = (x - left, y - low);
        (u, v) = (u * u * (3 - (2 * u)), v * v * (3 - (2 * v)));
        var bottom = Maths.Lerp(Point(left, low, cells, seed), Point(left + 1, low, cells, seed), u);
        var top = Maths.Lerp(Point(left, low + 1, cells, seed), Point(left + 1, low + 1, cells, seed), u);
        return Maths.Lerp(bottom, top, v);
    }

    static float Point(int x, int y, int cells, int seed)
    {
        // The remainders close the seam: with 4 cells, point 4 is point 0 again. Large products
        // overflow and must wrap.
        var n = (uint)(((x % cells) * 374761393) + ((y % cells) * 668265263) + (cells * 69069) + (seed * 1274126177));
        n = (n ^ (n >> 13)) * 1274126177;
        return ((n ^ (n >> 16)) & 0xffff) / 65535f;
    }
}
