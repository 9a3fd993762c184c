/*
 * Keeps a texture's pixels on the card. NameOf is the way in: it makes the twin if needed, uploads
 * when the versions differ and returns the name to bind, while render targets are passed on to
 * GpuTarget.
 */
namespace Zelk.Engine.Drawing;

/// <summary>A texture on the card.</summary>
sealed unsafe class GpuTexture : IDisposable
{
    int version;

    GpuTexture()
    {
        Name = Gl.New(Gl.GenTextures);
        // Texture parameters apply to the bound texture, so Edit has to come before Smooth.
        TextureUnits.Edit(Name);
        Smooth();
    }

    ~GpuTexture() => GpuTrash.Add(GpuKind.Texture, Name);

    public uint Name { get; }

    /// <summary>The name to bind for a texture: its twin's, brought up to date.</summary>
    public static uint NameOf(Texture texture)
    {
        if (texture is RenderTarget target)
            return GpuTarget.Of(target).Color;
        if (texture.Twin is not GpuTexture twin)
            texture.Twin = twin = new GpuTexture();
        if (twin.version != texture.Version)
            twin.Upload(texture);
        return twin.Name;
    }

    public void Dispose()
    {
        GpuTrash.Add(GpuKind.Texture, Name);
        GC.SuppressFinalize(this);
    }

    /// <summary>For the bound texture: read smoothly and clamped at its edges.</summary>
    public static void Smooth()
    {
        Gl.TexParameteri(GlName.Texture2D, GlName.MinFilter, GlName.Linear);
        Gl.TexParameteri(GlName.Texture2D, GlName.MagFilter, GlName.Linear);
        Gl.TexParameteri(GlName.Texture2D, GlName.WrapS, GlName.ClampToEdge);
        Gl.TexParameteri(GlName.Texture2D, GlName.WrapT, GlName.ClampToEdge);
    }

    void Upload(Texture texture)
    {
        version = texture.Version;
        var (inside, outside) = texture.Format switch
        {
            TextureFormat.Rgba => (GlName.Rgba8, GlName.Rgba),
            TextureFormat.Rgb => (GlName.Rgb8, GlName.Rgb),
            _ => (GlName.R8, GlName.Red),
        };
        TextureUnits.Edit(Name);
        // Rows lie close together in Bytes. OpenGL's usual alignment of 4 would read a row of
        // three RGB pixels as 12 bytes instead of 9 and skew the picture.
        Gl.PixelStorei(GlName.UnpackAlignment, 1);
        fixed (byte* pixels = texture.Bytes)
            Gl.TexImage2D(GlName.Texture2D, 0, inside, texture.Width, texture.Height, 0, outside, GlName.UnsignedByte, pixels);
        // Comes after TexImage2D, which has read the pixels by the time it returns.
        texture.LetGo();
        if (texture.Format != TextureFormat.Alpha)
            return;
        // The single channel is stored as red. Red, green and blue are made to read 1 and opacity
        // to read the red channel, so a byte of 255 is opaque white and 0 is clear white.
        for (var i = 0; i < 4; i++)
            Gl.TexParameteri(GlName.Texture2D, GlName.SwizzleR + (uint)i, i == 3 ? (int)GlName.Red : 1);
    }
}
