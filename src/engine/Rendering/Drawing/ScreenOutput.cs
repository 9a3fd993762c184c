namespace Zelk.Engine.Drawing;

/// <summary>Where a picture ends up: the window or a target.</summary>
readonly unsafe record struct ScreenOutput(uint Framebuffer, int Width, int Height, bool Blends = false)
{
    public void Bind()
    {
        Gl.BindFramebuffer(GlName.Framebuffer, Framebuffer);
        Gl.Viewport(0, 0, Width, Height);
    }
}
