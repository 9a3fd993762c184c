namespace Zelk.Engine.Drawing;

/// <summary>
/// Where the processor draws, small triangles light each pixel several times over. So solid things write down only
/// their colours and directions, and one pass over the picture then lights each pixel once.
/// </summary>
sealed unsafe class LateLight
{
    static readonly ShaderForm Form = new("screen.vert", "late.frag");

    uint framebuffer;
    uint lit;
    int version;

    public Surface Color { get; } = new(GlName.Rgba8, false);

    /// <summary>Directions, and of what kind each surface is.</summary>
    public Surface Shape { get; } = new(GlName.Rgba8, false);

    /// <param name="picture">Gets the light, and has the distances already while surfaces are drawn.</param>
    public void Begin(Surface picture)
    {
        if (version != picture.Version)
            Make(picture);
        Gl.BindFramebuffer(GlName.Framebuffer, framebuffer);
    }

    public void Finish(Surface picture, ShaderVariant lights)
    {
        // Without the distances, which are read.
        Gl.BindFramebuffer(GlName.Framebuffer, lit);
        GlState.BeginScreen();
        Form.Program(lights).Use();
        TextureUnits.Bind("uPicture", Color.Color);
        TextureUnits.Bind("uShape", Shape.Color);
        TextureUnits.Bind("uDepth", picture.Depth);
        ScreenTriangle.Draw();
        GlState.SetDepthTests(true);
        picture.Bind();
    }

    void Make(Surface picture)
    {
        version = picture.Version;
        Color.Resize(picture.Width, picture.Height);
        Shape.Resize(picture.Width, picture.Height);
        GpuTrash.Add(GpuKind.Framebuffer, framebuffer);
        GpuTrash.Add(GpuKind.Framebuffer, lit);
        framebuffer = MakeFramebuffer(Color.Color);
        Gl.FramebufferTexture2D(GlName.Framebuffer, GlName.ColorAttachment + 1, GlName.Texture2D, Shape.Color, 0);
        Gl.FramebufferTexture2D(GlName.Framebuffer, GlName.DepthAttachment, GlName.Texture2D, picture.Depth, 0);
        var both = stackalloc uint[] { GlName.ColorAttachment, GlName.ColorAttachment + 1 };
        Gl.DrawBuffers(2, both);
        lit = MakeFramebuffer(picture.Color);
    }

    static uint MakeFramebuffer(uint color)
    {
        var made = Gl.New(Gl.GenFramebuffers);
        Gl.BindFramebuffer(GlName.Framebuffer, made);
        Gl.FramebufferTexture2D(GlName.Framebuffer, GlName.ColorAttachment, GlName.Texture2D, color, 0);
        return made;
    }
}
