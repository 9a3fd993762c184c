/*
 * Wraps a square depth texture and a framebuffer that has it as its one attachment. A pass calls
 * Bind and draws distances into it; shaders then read Texture through the comparison set in the
 * constructor. CopyTo and CopyPart blit depth straight into another map, and report the bytes
 * moved to Traffic.
 */
namespace Zelk.Engine.Drawing;

/// <summary>A square of distances that shaders compare with.</summary>
sealed unsafe class DepthMap : IDisposable
{
    /// <summary>
    /// Made on first use by Empty and kept for later calls, so a single map of one pixel serves
    /// them.
    /// </summary>
    static uint empty;

    readonly uint framebuffer;

    public DepthMap(int size)
    {
        Size = size;
        Texture = Gl.New(Gl.GenTextures);
        TextureUnits.Edit(Texture);
        // Sizes up to and including 2048 get 16 bits, larger ones 24. The null reserves storage
        // without filling it.
        Gl.TexImage2D(GlName.Texture2D, 0, size > 2048 ? GlName.Depth24 : GlName.Depth16, size, size, 0, GlName.DepthComponent, GlName.UnsignedInt, null);
        GpuTexture.Smooth();
        Gl.TexParameteri(GlName.Texture2D, GlName.CompareMode, (int)GlName.CompareToTexture);
        Gl.TexParameteri(GlName.Texture2D, GlName.CompareFunction, (int)GlName.LessOrEqual);
        framebuffer = Gl.New(Gl.GenFramebuffers);
        Gl.BindFramebuffer(GlName.Framebuffer, framebuffer);
        Gl.FramebufferTexture2D(GlName.Framebuffer, GlName.DepthAttachment, GlName.Texture2D, Texture, 0);
        // With no colour attached, both buffers must be set to none, or OpenGL 3.3 holds the
        // framebuffer incomplete.
        Gl.DrawBuffer(0);
        Gl.ReadBuffer(0);
    }

    /// <summary>For frames without shadows: shaders want something to be bound.</summary>
    public static uint Empty => empty == 0 ? empty = new DepthMap(1).Texture : empty;

    public int Size { get; }

    /// <summary>
    /// Must keep the same limit as the constructor's choice of format.
    /// </summary>
    int PixelBytes => Size > 2048 ? 4 : 2;

    public uint Texture { get; }

    public void Bind()
    {
        Gl.BindFramebuffer(GlName.Framebuffer, framebuffer);
        Gl.Viewport(0, 0, Size, Size);
    }

    /// <summary>
    /// OpenGL refuses depth blits between different formats, so both sizes must lie on the same
    /// side of 2048.
    /// </summary>
    public void CopyTo(DepthMap other, int x = 0, int y = 0)
    {
        Gl.BindFramebuffer(GlName.ReadFramebuffer, framebuffer);
        Gl.BindFramebuffer(GlName.DrawFramebuffer, other.framebuffer);
        Gl.BlitFramebuffer(0, 0, Size, Size, x, y, x + Size, y + Size, GlName.DepthBit, (uint)GlName.Nearest);
        Traffic.Add(Size, Size, 2 * PixelBytes);
    }

    /// <summary>Counts that shaders read it in this frame.</summary>
    public void CountReading() => Traffic.Add(Size, Size, PixelBytes);

    /// <summary>Copies a part of it to the same place of another of its size.</summary>
    public void CopyPart(DepthMap other, int left, int bottom, int right, int top)
    {
        Gl.BindFramebuffer(GlName.ReadFramebuffer, framebuffer);
        Gl.BindFramebuffer(GlName.DrawFramebuffer, other.framebuffer);
        Gl.BlitFramebuffer(left, bottom, right, top, left, bottom, right, top, GlName.DepthBit, (uint)GlName.Nearest);
        Traffic.Add(right - left, top - bottom, 2 * PixelBytes);
    }

    public void Dispose()
    {
        GpuTrash.Add(GpuKind.Texture, Texture);
        GpuTrash.Add(GpuKind.Framebuffer, framebuffer);
    }
}
