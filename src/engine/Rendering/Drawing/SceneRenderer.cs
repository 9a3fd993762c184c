using System.Numerics;
using SkiaSharp;

namespace Zelk.Engine.Drawing;

/// <summary>Draws the scene into the window each frame, and single pictures on demand.</summary>
sealed unsafe class SceneRenderer : Service, IGraphicsDevice
{
    InstanceBuffer instances = null!;
    BoneBuffer bones = null!;
    FrameBlock frame = null!;
    LampTiles lamps = null!;
    ShadowMap shadows = null!;
    ViewPass view = null!;
    FinalPass final = null!;
    Surface light = null!;
    Surface? samples;
    Stage stage = null!;
    int sampleCount;

    protected override void OnBegin()
    {
        GpuProgram.Forget();
        TextureUnits.Forget();
        TextureUnits.Begin();
        ScreenTriangle.Begin();
        (instances, bones, frame, lamps) = (new InstanceBuffer(), new BoneBuffer(), new FrameBlock(), new LampTiles());
        (shadows, view, final) = (new ShadowMap(instances, bones), new ViewPass(instances, bones), new FinalPass());
        light = new Surface(GlName.Rgba16F, depth: true, readDepth: true);
        stage = App.Get<Stage>();
        stage.Device = this;
        App.Frame.Add(FramePhase.Draw, Draw);
    }

    void Draw()
    {
        Begin();
        var drawn = false;
        foreach (var camera in stage.Cameras)
        {
            Render(camera, first: !drawn || camera.Target != null);
            drawn |= camera.Target == null;
        }
        if (!drawn)
            ClearWindow();
        End();
    }

    public void Render(Camera camera)
    {
        Begin();
        Render(camera, first: true);
        End();
    }

    public void Copy(Texture source, RenderTarget? target, Material? material)
    {
    }

    public void Read(RenderTarget? target, int x, int y, Texture into)
    {
    }

    public void Paint(RenderTarget target, Action<SKCanvas> paint)
    {
    }

    public SKImage ImageOf(RenderTarget target) => throw new NotImplementedException();

    public override void Dispose()
    {
        stage.Device = null;
        GpuTrash.Forget();
    }

    void Begin()
    {
        GpuTrash.Empty();
        bones.Begin();
        foreach (var renderer in stage.Renderers)
        {
            renderer.IsVisible = false;
            renderer.SeenBounds = renderer.Bounds;
        }
    }

    static void End()
    {
        Gl.BindVertexArray(0);
        Gl.UseProgram(0);
        GpuProgram.Forget();
        Gl.BindFramebuffer(GlName.Framebuffer, 0);
    }

    void ClearWindow()
    {
        Gl.BindFramebuffer(GlName.Framebuffer, 0);
        Gl.ClearColor(0, 0, 0, 1);
        Gl.Clear(GlName.ColorBit | GlName.DepthBit);
    }

    void Render(Camera camera, bool first)
    {
        var size = camera.PixelSize;
        var (width, height) = ((int)size.X, (int)size.Y);
        if (width < 1 || height < 1)
            return;
        var air = Surroundings.Current;
        var (direction, color) = Sun(air);
        var now = (float)(App.Clock.Now % 3600);
        GlState.Reset();
        frame.SetView(camera.WorldToCamera * camera.Projection, camera.Position, now, width, height);
        frame.SetAir(air, Wind(air, now), default);
        shadows.Render(camera, direction, color, stage, frame);
        lamps.Fill(camera, stage.Lights, frame, width, height);
        frame.Send();
        view.Collect(camera, stage);
        var target = BindLight(width, height);
        GlState.Reset();
        Clear(camera, air);
        shadows.Bind();
        lamps.Bind();
        view.DrawSolid();
        view.DrawBlended();
        Resolve(target);
        var output = camera.Target == null ? new ScreenOutput(0, width, height, !first) : GpuTarget.Of(camera.Target).Output;
        final.Draw(light, air.Grade, camera.Target != null || !first, output);
    }

    (Vector3 Direction, Color Color) Sun(Surroundings air)
    {
        foreach (var lamp in stage.Lights)
            if (lamp.Kind == LightKind.Directional)
                return (lamp.SceneObject.Forward, lamp.Color * lamp.Intensity);
        return (air.SunDirection, air.SunColor);
    }

    static Vector4 Wind(Surroundings air, float now)
    {
        // Game code counts the wind up slowly; where nobody does, a light breeze blows.
        var phase = Graphics.Globals.TryVector("_WindMain", out var main) ? main.X : now * 0.02f;
        var way = Maths.Normalize(air.WindDirection);
        return new Vector4(way, phase * MathF.Tau * 20 % (MathF.Tau * 10), 0.35f);
    }

    /// <summary>With several samples a pixel, drawing goes to a surface of its own first.</summary>
    Surface BindLight(int width, int height)
    {
        light.Resize(width, height);
        if (sampleCount != RenderQuality.Samples)
        {
            sampleCount = RenderQuality.Samples;
            samples?.Dispose();
            samples = sampleCount > 0 ? new Surface(GlName.Rgba16F, depth: true, sampleCount) : null;
        }
        var target = samples ?? light;
        target.Resize(width, height);
        target.Bind();
        return target;
    }

    void Resolve(Surface drawn)
    {
        if (ReferenceEquals(drawn, light))
            return;
        Gl.BindFramebuffer(GlName.ReadFramebuffer, drawn.Framebuffer);
        Gl.BindFramebuffer(GlName.DrawFramebuffer, light.Framebuffer);
        Gl.BlitFramebuffer(0, 0, light.Width, light.Height, 0, 0, light.Width, light.Height, GlName.ColorBit | GlName.DepthBit, (uint)GlName.Nearest);
    }

    static void Clear(Camera camera, Surroundings air)
    {
        var color = camera.ClearMode switch
        {
            ClearMode.Sky => air.FogColor with { A = 1 },
            ClearMode.Color => camera.Background,
            _ => Color.Clear,
        };
        Gl.ClearColor(color.R, color.G, color.B, color.A);
        Gl.Clear(GlName.ColorBit | GlName.DepthBit);
    }
}
