/*
 * Draws the stage's cameras in the Draw phase of each frame, and single cameras on demand through
 * Render. Begin prepares what all views of a frame share; then, for each camera, light and shadows
 * are described, things in view collected, solid ones, sky and blended ones drawn into a light
 * surface, and the final pass brings that to the window, a target or the first effect picture. The
 * window and the targets have separate caches, so drawing into a target leaves the light that
 * Repeat reads untouched. The stage is set in OnBegin, which must come before any drawing.
 */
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
    readonly SkyPass sky = new();
    readonly ViewPass view;
    readonly ViewCache window;
    readonly ViewCache targets;
    readonly uint noise = NoiseTexture.Make();
    Stage stage = null!;

    /// <summary>Whose light the window still holds; none when the last frame showed something else.</summary>
    Camera? shown;

    /// <summary>
    /// Shows the last picture, where that was put off: the processor is still at its pixels then, and meanwhile works out
    /// the corners of the next.
    /// </summary>
    public Action? Unshown { get; set; }

    public SceneRenderer()
    {
        TextureUnits.Begin();
        ScreenTriangle.Begin();
        (view, window, targets) = (new ViewPass(instances, bones), new ViewCache(instances, bones), new ViewCache(instances, bones));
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
        // What the application had on the card goes with its assets, which only the collector finds.
        GC.Collect();
        // Finalizers must be through before the trash is emptied, so that whatever they put there
        // goes too.
        GC.WaitForPendingFinalizers();
        GpuTrash.Empty();
        flat?.Purge();
    }

    public void Render(Camera camera)
    {
        Begin();
        try
        {
            Render(camera, overOthers: false);
        }
        finally
        {
            // The state is left in order even when drawing throws; unlike in Draw, the exception
            // still reaches the caller.
            GlState.Leave();
        }
    }

    /// <summary>The light is there already, so this costs a small part of drawing the scene again.</summary>
    public bool Repeat(Camera camera, RenderTarget into)
    {
        // False means that nothing was drawn. The light can be used again only if this camera
        // alone filled the window, with a sky and without effects.
        if (!ReferenceEquals(camera, shown))
            return false;
        GlState.Reset();
        TextureUnits.Bind("uNoise", noise);
        final.Draw(window.Light, Surroundings.Current.Grade, isWhole: true, OutputOf(into), again: true);
        GlState.Leave();
        return true;
    }

    public void ShowLast()
    {
        var show = Unshown;
        // Forgotten before it is called, so that an action which comes back here, as through
        // OutputOf(null), does not run twice.
        Unshown = null;
        show?.Invoke();
    }

    void Draw()
    {
        Begin();
        shown = null;
        foreach (var renderer in stage.Renderers)
            renderer.IsDrawn = false;
        // Behind a veil no camera is drawn: GetReady does a part of the preparation, the window is
        // cleared to black, and flat drawing goes on top.
        var veiled = stage.IsVeiled;
        if (veiled)
            GetReady();
        var drawn = false;
        for (var i = 0; i < stage.Cameras.Count && !veiled; i++)
        {
            var camera = stage.Cameras[i];
            try
            {
                // Of two cameras for the window, the first replaces what is there and the second
                // is laid over it. Cameras with a target leave the window alone and so do not
                // count.
                Render(camera, drawn && camera.Target == null);
            }
            catch (Exception e)
            {
                // The others, and the interface, are drawn all the same.
                Log.Exception(e, camera);
            }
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
        // Also rises with each picture on demand. ShadowCasters compares it with a renderer's last
        // change to tell whether the thing stands still.
        Stage.Drawn++;
        // Bounds are taken once, so that the shadow maps and the view test the same boxes
        // throughout a frame.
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
        // The plain colour skips the final pass, so it is written as it is and not turned into
        // linear light first.
        if (!overOthers && IsBare(camera))
        {
            OutputOf(camera.Target).Bind();
            Clear(camera.Background);
            return;
        }
        var cache = camera.Target == null ? window : targets;
        var light = cache.Light;
        // Light may be worked out at another size than the output: at a scale of 0.5, a picture of
        // 1920 by 1080 is lit at 960 by 540, and the final pass brings it to full size.
        var (litWidth, litHeight) = ((int)(width * RenderQuality.Scale), (int)(height * RenderQuality.Scale));
        Describe(camera, air, cache, litWidth, litHeight);
        DescribeLamps(camera, cache, litWidth, litHeight);
        cache.Still.Begin(camera.WorldToCamera * camera.Projection, litWidth, litHeight);
        // Has to follow DescribeLamps, because the lamps and their shadow decide which shader
        // variants are collected.
        view.Collect(camera, stage, LightsInView(air, cache), cache.Still);
        light.Begin(litWidth, litHeight);
        GlState.Reset();
        Clear(camera, air);
        cache.Shadows.Bind();
        lamps.Bind();
        cache.LampShadow.Bind();
        TextureUnits.Bind("uNoise", noise);
        // Late lighting first writes down the shapes and lights them in a second step. The put-off
        // picture is shown between the two, when the new shapes have been handed over.
        if (RenderQuality.LightsLate)
        {
            view.DrawShapes(cache.LateLight, light.Picture, cache.Still);
            ShowLast();
            view.LightShapes(cache.LateLight, light.Picture);
        }
        else
        {
            view.DrawSolid();
        }
        // An orthographic camera gets no sky and keeps the fog colour that Clear laid down.
        if (camera.ClearMode == ClearMode.Sky && !camera.Orthographic)
            sky.Draw(air.Sky);
        // Blended things read a copy, since a depth texture cannot be relied on while it is
        // attached to the surface being drawn to.
        if (view.ReadsDepth)
            TextureUnits.Bind("uDepth", light.CopyDepth());
        view.DrawBlended();
        light.Finish();
        // A later camera for the window, or one for a target that clears no colour, is blended
        // over what is already there.
        var last = OutputOf(camera.Target) with { Blends = overOthers || (camera.Target != null && camera.ClearMode is ClearMode.Depth or ClearMode.Nothing) };
        var output = FirstEffectOf(camera) < 0 ? last : GpuTarget.Of(EffectPicture(0, width, height)).Output;
        final.Draw(light, air.Grade, isWhole: !overOthers && (camera.Target == null || camera.ClearMode == ClearMode.Sky), output);
        if (camera.Target == null)
            shown = !overOthers && camera.ClearMode == ClearMode.Sky && FirstEffectOf(camera) < 0 ? camera : null;
        // Lines and outlines go onto the output before the effects run, so the effects work on
        // them as well.
        if (view.HasLines)
            DrawLines(light, output);
        if (view.HasOutlines)
            outlines.Draw(view, output);
        RunEffects(camera, width, height);
    }

    void DrawLines(LightSurface light, in ScreenOutput output)
    {
        output.Bind();
        // The shader itself looks whether something is in front: the output knows no distances.
        Gl.DepthFunc(GlName.Always);
        TextureUnits.Bind("uDepth", light.Picture.Depth);
        view.DrawLines();
        Gl.DepthFunc(GlName.LessOrEqual);
    }

    void Describe(Camera camera, Surroundings air, ViewCache cache, int width, int height)
    {
        // Wrapped at 3600 to keep fine steps within a float: 7250 becomes 50.
        var now = (float)(App.Clock.Now % 3600);
        var (direction, color, casts) = Sun(air);
        frame.SetView(camera.WorldToCamera * camera.Projection, camera.Position, now, width, height);
        // A camera without perspective has no place from which the air could be deep.
        frame.SetAir(air, air.Fog && !camera.Orthographic, Wind(air, now), air.CloudShadows.Place(App.Clock.Now, air.WindDirection), air.CloudShadows.Layers);
        cache.Shadows.Render(camera, direction, color, casts, stage, frame);
    }

    void DescribeLamps(Camera camera, ViewCache cache, int width, int height)
    {
        // The lamps come before their shadow, which is worked out from them, and the block is sent
        // last, after both have been given it.
        lamps.Fill(camera, stage.Lights, frame.Daylight, frame, width, height);
        cache.LampShadow.Render(camera, lamps, stage, frame);
        frame.Send();
    }

    /// <summary>
    /// Each flag adds shader code only for light that is there: lamps with a spot among them, plus
    /// clouds, give 64 + 512 + 256 = 832. ShaderForm drops these flags for shaders that take no
    /// light.
    /// </summary>
    ShaderVariant LightsInView(Surroundings air, ViewCache cache) =>
        (lamps.Count > 0 ? ShaderVariant.Lamps : 0)
        | (lamps.HasSpots ? ShaderVariant.Spots : 0)
        | (cache.LampShadow.IsOn ? ShaderVariant.LampShadow : 0)
        | (air.CloudShadows.AreSeen ? ShaderVariant.Clouds : 0);

    (Vector3 Direction, Color Color, bool Casts) Sun(Surroundings air)
    {
        // The first directional light is the sun, and any others are passed over.
        foreach (var lamp in stage.Lights)
            if (lamp.Kind == LightKind.Directional)
                return (lamp.SceneObject.Forward, lamp.Color.ToLinear() * lamp.Intensity, lamp.Shadows);
        // A sun that is switched off leaves the scene to its lamps.
        return (air.SunDirection, stage.HasSun ? Color.Black : air.SunColor.ToLinear(), true);
    }

    static Vector4 Wind(Surroundings air, float now)
    {
        // Game code counts the wind up slowly; where nobody does, a light breeze blows.
        var phase = Graphics.Globals.TryVector("_WindMain", out var main) ? main.X : now * 0.02f;
        // The phase repeats with every 0.5, which is ten full turns. The light breeze needs 25
        // units of time for that, and 3600 holds exactly 144 such rounds, so it does not jump when
        // the time wraps.
        return new Vector4(Maths.Normalize(air.WindDirection), phase * MathF.Tau * 20 % (MathF.Tau * 10), 0.35f);
    }

    /// <summary>Shows one plain colour, as behind the still of a blurred scene: that must cost nothing.</summary>
    bool IsBare(Camera camera)
    {
        if (camera.ClearMode != ClearMode.Color || stage.Passing.Count > 0 || FirstEffectOf(camera) >= 0)
            return false;
        // Any renderer on the camera's layers counts, even one out of view, as testing for that
        // would cost time.
        foreach (var renderer in stage.Renderers)
            if (Layers.Has(camera.LayerMask, renderer.SceneObject.Layer))
                return false;
        foreach (var lamp in stage.Lights)
            if (lamp.Halo > 0 && Layers.Has(camera.LayerMask, lamp.SceneObject.Layer))
                return false;
        return true;
    }

    static void Clear(Camera camera, Surroundings air) => Clear(camera.ClearMode switch
    {
        ClearMode.Sky => air.FogColor.ToLinear() with { A = 1 },
        ClearMode.Color => camera.Background.ToLinear(),
        _ => Color.Clear,
    });

    static void Clear(Color color)
    {
        Gl.ClearColor(color.R, color.G, color.B, color.A);
        Gl.Clear(GlName.ColorBit | GlName.DepthBit);
    }

    /// <summary>
    /// Used when no camera drew to the window, so that an old picture does not stay behind the flat
    /// drawing.
    /// </summary>
    void ClearWindow()
    {
        OutputOf(null).Bind();
        Clear(Color.Black);
    }
}
