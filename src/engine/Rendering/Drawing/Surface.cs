/*
 * Holds an OpenGL framebuffer together with the textures or renderbuffers attached to it. Resize
 * must come first: it makes everything at the given size, while Bind and CopyTo only use what it
 * left. The constructor's values decide each attachment's kind: textures can be read by shaders,
 * renderbuffers can only be drawn to or copied. Release hands the names to GpuTrash and sets them
 * to 0, which makes the next Resize build anew.
 */
namespace Zelk.Engine.Drawing;

/// <summary>A framebuffer with its colour and depth, of the renderer's own making.</summary>
sealed unsafe class Surface(int colorFormat, bool depth, int samples = 0, bool readDepth = false) : IDisposable
{
    uint colorBuffer;
    uint depthBuffer;

    /// <summary>
    /// Finalizers run on a thread of the runtime, where no OpenGL context is current, so Release
    /// makes no Gl calls itself.
    /// </summary>
    ~Surface() => Release();

    public uint Framebuffer { get; private set; }

    /// <summary>The texture that holds the picture; none where several samples are kept.</summary>
    public uint Color { get; private set; }

    public uint Depth { get; private set; }

    /// <summary>Grows whenever the textures are made anew, whose names may come back.</summary>
    public int Version { get; private set; }

    public int Width { get; private set; }

    public int Height { get; private set; }

    /// <summary>
    /// After a rebuild the new framebuffer stays bound, its pixels undefined and the viewport
    /// unchanged, so call Bind before drawing.
    /// </summary>
    public void Resize(int width, int height)
    {
        if (Framebuffer != 0 && width == Width && height == Height)
            return;
        Release();
        (Width, Height) = (Math.Max(width, 1), Math.Max(height, 1));
        Version++;
        Framebuffer = Gl.New(Gl.GenFramebuffers);
        Gl.BindFramebuffer(GlName.Framebuffer, Framebuffer);
        // Without a colour attachment, drawing and reading colours are switched off, as older
        // OpenGL otherwise calls the framebuffer incomplete.
        if (colorFormat == 0)
        {
            Gl.DrawBuffer(0);
            Gl.ReadBuffer(0);
        }
        else if (samples > 0)
            colorBuffer = AddBuffer((uint)colorFormat, GlName.ColorAttachment);
        else
            Color = AddTexture(colorFormat, GlName.Rgba, GlName.Float, GlName.ColorAttachment);
        if (!depth)
            return;
        if (readDepth)
            Depth = AddTexture(GlName.Depth24, GlName.DepthComponent, GlName.UnsignedInt, GlName.DepthAttachment);
        else
            depthBuffer = AddBuffer(GlName.Depth24, GlName.DepthAttachment);
    }

    public void Bind()
    {
        Gl.BindFramebuffer(GlName.Framebuffer, Framebuffer);
        Gl.Viewport(0, 0, Width, Height);
    }

    /// <summary>Copies the colours or the distances to another of the same size.</summary>
    public void CopyTo(Surface other, uint what)
    {
        // Both bindings change here, so drawing would go on into the other surface until something
        // is bound again.
        Gl.BindFramebuffer(GlName.ReadFramebuffer, Framebuffer);
        Gl.BindFramebuffer(GlName.DrawFramebuffer, other.Framebuffer);
        Gl.BlitFramebuffer(0, 0, Width, Height, 0, 0, Width, Height, what, (uint)GlName.Nearest);
    }

    public void Dispose()
    {
        Release();
        GC.SuppressFinalize(this);
    }

    void Release()
    {
        GpuTrash.Add(GpuKind.Framebuffer, Framebuffer);
        GpuTrash.Add(GpuKind.Texture, Color);
        GpuTrash.Add(GpuKind.Texture, Depth);
        GpuTrash.Add(GpuKind.Renderbuffer, colorBuffer);
        GpuTrash.Add(GpuKind.Renderbuffer, depthBuffer);
        (Framebuffer, Color, Depth, colorBuffer, depthBuffer) = (0, 0, 0, 0, 0);
    }

    /// <summary>
    /// Attaches to whichever framebuffer is bound, which Resize has seen to.
    /// </summary>
    uint AddTexture(int format, uint source, uint kind, uint attachment)
    {
        var made = Gl.New(Gl.GenTextures);
        TextureUnits.Edit(made);
        Gl.TexImage2D(GlName.Texture2D, 0, format, Width, Height, 0, source, kind, null);
        GpuTexture.Smooth();
        // Blended distances belong to nothing: between 0.2 and 0.8 lies 0.5, where no thing is.
        if (attachment == GlName.DepthAttachment)
        {
            Gl.TexParameteri(GlName.Texture2D, GlName.MinFilter, GlName.Nearest);
            Gl.TexParameteri(GlName.Texture2D, GlName.MagFilter, GlName.Nearest);
        }
        Gl.FramebufferTexture2D(GlName.Framebuffer, attachment, GlName.Texture2D, made, 0);
        return made;
    }

    uint AddBuffer(uint format, uint attachment)
    {
        var made = Gl.New(Gl.GenRenderbuffers);
        Gl.BindRenderbuffer(GlName.Renderbuffer, made);
        // With 0 samples this is plain storage, as depth without readDepth uses it.
        Gl.RenderbufferStorageMultisample(GlName.Renderbuffer, samples, format, Width, Height);
        Gl.FramebufferRenderbuffer(GlName.Framebuffer, attachment, GlName.Renderbuffer, made);
        return made;
    }
}
