using System.Numerics;

namespace Zelk.Engine.Drawing;

/// <summary>Draws the scene into the window each frame, and single pictures on demand.</summary>
sealed unsafe partial class SceneRenderer : Service, IGraphicsDevice
{
    readonly InstanceBuffer instances = new();
    readonly BoneBuffer bones = new();
    readonly FrameBlock frame = new();
    readonly LampTiles lamps = new();
    readonly FinalPass final = new();
    readonly OutlinePass outlines = new();
    readonly ShaderForm sky = new("screen.vert", "sky.frag");
    readonly ShadowMap shadows;
    readonly LampShadow lampShadow;
    readonly ViewPass view;
    readonly LightSurface light = new();
    readonly uint noise = NoiseTexture.Make();
    Stage stage = null!;

    public SceneRenderer()
    {
        TextureUnits.Begin();
        ScreenTriangle.Begin();
        (shadows, lampShadow, view) = (new ShadowMap(instances, bones), new LampShadow(instances, bones), new ViewPass(instances, bones));
    }

    protected override void OnBegin()
    {
        stage = App.Get<Stage>();
        stage.Device = this;
        App.Frame.Add(FramePhase.Draw, Draw);
    }

    public override void Dispose()
    {
        stage.Device = null;
        flat?.Dispose();
        GpuTrash.Empty();
    }

    public void Render(Camera camera)
    {
        Begin();
        Render(camera, overOthers: false);
        GlState.Leave();
    }

    void Draw()
    {
        Begin();
        foreach (var renderer in stage.Renderers)
            renderer.IsVisible = false;
        var drawn = false;
        for (var i = 0; i < stage.Cameras.Count; i++)
        {
            var camera = stage.Cameras[i];
            Render(camera, drawn && camera.Target == null);
            drawn |= camera.Target == null;
        }
        if (!drawn)
            ClearWindow();
        GlState.Leave();
        PaintWindow();
    }

    void Begin()
    {
        GpuTrash.Empty();
        bones.Begin();
        Stage.Drawn++;
        foreach (var renderer in stage.Renderers)
            renderer.SeenBounds = renderer.Bounds;
    }

    void Render(Camera camera, bool overOthers)
    {
        var size = camera.PixelSize;
        var (width, height) = ((int)size.X, (int)size.Y);
        if (width < 1 || height < 1)
            return;
        var air = Surroundings.Current;
        GlState.Reset();
        Describe(camera, air, width, height);
        view.Collect(camera, stage, LightsInView(air));
        light.Begin((int)(width * RenderQuality.Scale), (int)(height * RenderQuality.Scale));
        GlState.Reset();
        Clear(camera, air);
        shadows.Bind();
        lamps.Bind();
        lampShadow.Bind();
        TextureUnits.Bind("uNoise", noise);
        view.DrawSolid();
        if (camera.ClearMode == ClearMode.Sky && !camera.Orthographic)
            DrawSky();
        if (view.ReadsDepth)
            TextureUnits.Bind("uDepth", light.CopyDepth());
        view.DrawBlended();
        light.Finish();
        var last = camera.Target == null ? new ScreenOutput(0, width, height, overOthers) : GpuTarget.Of(camera.Target).Output;
        var output = FirstEffectOf(camera) < 0 ? last : GpuTarget.Of(EffectPicture(0, width, height)).Output;
        final.Draw(light.Picture, air.Grade, isWhole: camera.Target == null && !overOthers, output);
        if (view.HasOutlines)
            outlines.Draw(view, output);
        RunEffects(camera, width, height);
    }

    void Describe(Camera camera, Surroundings air, int width, int height)
    {
        var now = (float)(App.Clock.Now % 3600);
        var (direction, color) = Sun(air);
        frame.SetView(camera.WorldToCamera * camera.Projection, camera.Position, now, (int)(width * RenderQuality.Scale), (int)(height * RenderQuality.Scale));
        // A camera without perspective has no place from which the air could be deep.
        frame.SetAir(air, air.Fog && !camera.Orthographic, Wind(air, now), new Vector4(air.CloudShadows, 0.012f, now * 0.004f, now * 0.0025f));
        shadows.Render(camera, direction, color, stage, frame);
        lamps.Fill(camera, stage.Lights, frame.Daylight, frame, (int)(width * RenderQuality.Scale), (int)(height * RenderQuality.Scale));
        lampShadow.Render(camera, lamps, stage, frame);
        frame.Send();
    }

    ShaderVariant LightsInView(Surroundings air) =>
        (lamps.Count > 0 ? ShaderVariant.Lamps : 0)
        | (lamps.HasSpots ? ShaderVariant.Spots : 0)
        | (lampShadow.IsOn ? ShaderVariant.LampShadow : 0)
        | (air.CloudShadows > 0 ? ShaderVariant.Clouds : 0);

    (Vector3 Direction, Color Color) Sun(Surroundings air)
    {
        foreach (var lamp in stage.Lights)
            if (lamp.Kind == LightKind.Directional)
                return (lamp.SceneObject.Forward, lamp.Color.ToLinear() * lamp.Intensity);
        return (air.SunDirection, air.SunColor.ToLinear());
    }

    static Vector4 Wind(Surroundings air, float now)
    {
        // Game code counts the wind up slowly; where nobody does, a light breeze blows.
        var phase = Graphics.Globals.TryVector("_WindMain", out var main) ? main.X : now * 0.02f;
        return new Vector4(Maths.Normalize(air.WindDirection), phase * MathF.Tau * 20 % (MathF.Tau * 10), 0.35f);
    }

    void DrawSky()
    {
        // The triangle lies at the far end, so only what nothing else covers is painted.
        sky.Program().Use();
        GlState.SetTwoSided(true);
        GlState.SetDepthWrites(false);
        ScreenTriangle.Draw();
    }

    static void Clear(Camera camera, Surroundings air)
    {
        var color = camera.ClearMode switch
        {
            ClearMode.Sky => air.FogColor.ToLinear() with { A = 1 },
            ClearMode.Color => camera.Background.ToLinear(),
            _ => Color.Clear,
        };
        Gl.ClearColor(color.R, color.G, color.B, color.A);
        Gl.Clear(GlName.ColorBit | GlName.DepthBit);
    }

    static void ClearWindow()
    {
        Gl.BindFramebuffer(GlName.Framebuffer, 0);
        Gl.ClearColor(0, 0, 0, 1);
        Gl.Clear(GlName.ColorBit | GlName.DepthBit);
    }
}
