/*
 * Turns lit pictures into finished ones: copies through a screen shader, a chain of camera
 * effects, flat painting with Skia, and pixels read back into a texture. RunEffects comes at the
 * end of drawing a camera and lets two pictures take turns as source and target, until the last
 * effect writes to the camera's own target. OutputOf gives the others something to bind, where
 * null stands for the window.
 */
using SkiaSharp;

namespace Zelk.Engine.Drawing;

/// <summary>Finished pictures: effects of cameras, copies, flat drawing and reading back.</summary>
sealed unsafe partial class SceneRenderer
{
    static readonly Material Plain = new("Copy");

    readonly RenderTarget?[] effectPictures = new RenderTarget?[2];
    readonly ShaderValues copied = new();
    FlatPainter? flat;

    FlatPainter Flat => flat ??= new FlatPainter();

    public void Copy(Texture source, RenderTarget? target, Material? material)
    {
        if (material == null)
            material = Plain;
        copied.Set("_MainTex", source);
        GlState.Reset();
        GlState.BeginScreen();
        TextureUnits.Bind("uNoise", noise);
        OutputOf(target).Bind();
        var form = ShaderForms.Of(material.Shader);
        // A material whose shader works on surfaces is replaced by the plain copy here, since only
        // a triangle without a mesh is drawn.
        var program = (form.IsForScreen ? form : ShaderForms.Of(Plain.Shader)).Program();
        program.Use();
        program.Apply(material, copied);
        ScreenTriangle.Draw();
        // The values outlive this call, so the entry is emptied instead of holding on to the
        // source.
        copied.Set("_MainTex", (Texture?)null);
    }

    public void Read(RenderTarget? target, int x, int y, Texture into)
    {
        Gl.BindFramebuffer(GlName.Framebuffer, OutputOf(target).Framebuffer);
        // Rows are packed without padding: at OpenGL's usual alignment of 4, an RGB row of 5
        // pixels would take 16 bytes and not 15.
        Gl.PixelStorei(GlName.PackAlignment, 1);
        fixed (byte* pixels = into.Bytes)
            Gl.ReadPixels(x, y, into.Width, into.Height, into.Format == TextureFormat.Rgb ? GlName.Rgb : GlName.Rgba, GlName.UnsignedByte, pixels);
        Gl.BindFramebuffer(GlName.Framebuffer, 0);
    }

    public void Paint(RenderTarget target, Action<SKCanvas> paint) => Flat.Paint(GpuTarget.Of(target).Output, paint);

    public SKImage ImageOf(RenderTarget target) => GpuTarget.Of(target).Image(Flat);

    void PaintWindow()
    {
        if (stage.PaintFlat is not { } paint)
            return;
        var size = App.Host.ScreenSize;
        Flat.PaintWindow((int)size.X, (int)size.Y, paint);
    }

    ScreenOutput OutputOf(RenderTarget? target)
    {
        if (target != null)
            return GpuTarget.Of(target).Output;
        // A picture that was put off has to reach the window before anything newer is drawn there.
        ShowLast();
        var size = App.Host.ScreenSize;
        return new ScreenOutput(0, (int)size.X, (int)size.Y);
    }

    static int FirstEffectOf(Camera camera, int from = 0)
    {
        var components = camera.SceneObject.Components;
        for (var i = from; i < components.Count; i++)
            if (components[i] is CameraEffect { IsActive: true })
                return i;
        return -1;
    }

    void RunEffects(Camera camera, int width, int height)
    {
        var picture = 0;
        // Picture 0 already holds the camera's result. With two effects, the first reads 0 and
        // writes 1, and the second reads 1 and writes to the camera's target. The next effect is
        // looked up before this one runs, because only the last may write to the target.
        for (var i = FirstEffectOf(camera); i >= 0;)
        {
            var effect = (CameraEffect)camera.SceneObject.Components[i];
            i = FirstEffectOf(camera, i + 1);
            var source = EffectPicture(picture, width, height);
            picture = 1 - picture;
            var target = i < 0 ? camera.Target : EffectPicture(picture, width, height);
            try
            {
                effect.OnImage(source, target);
            }
            catch (Exception e)
            {
                Log.Exception(e, effect);
                // The source is passed on unchanged, so the next effect or the screen still gets a
                // picture.
                Copy(source, target, null);
            }
        }
    }

    RenderTarget EffectPicture(int which, int width, int height)
    {
        var picture = effectPictures[which] ??= new RenderTarget(width, height, depth: false);
        picture.Resize(width, height);
        return picture;
    }
}
