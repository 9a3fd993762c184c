using SkiaSharp;

namespace Zelk.Engine;

/// <summary>All that could be seen at the moment: what is active, in the order in which it came.</summary>
public sealed class Stage : Service
{
    const int VeiledFrames = 7;

    RenderTarget? plain;

    public List<Renderer> Renderers { get; } = [];

    public List<Light> Lights { get; } = [];

    /// <summary>Those that are off too.</summary>
    internal List<Light> AllLights { get; } = [];

    /// <summary>Whether the scene has a directional light, on or off.</summary>
    internal bool HasSun
    {
        get
        {
            foreach (var light in AllLights)
                if (light.Kind == LightKind.Directional)
                    return true;
            return false;
        }
    }

    public List<Camera> Cameras { get; } = [];

    /// <summary>How many times the scene was drawn.</summary>
    internal static int Drawn { get; set; }

    internal List<PassingMesh> Passing { get; } = [];

    /// <summary>Paints the interface over each finished frame: canvas, width, height.</summary>
    internal Action<SKCanvas, int, int>? PaintFlat { get; set; }

    /// <summary>How many frames pass until the scene is drawn again.</summary>
    internal int FramesToPicture { get; private set; }

    /// <summary>Nothing is drawn yet, but other threads begin with the coarser shapes of all that will be.</summary>
    internal bool OnlyLooks => FramesToPicture > 2;

    /// <summary>None without a window.</summary>
    internal IGraphicsDevice? Device { get; set; }

    /// <summary>The scene was hidden and isn't drawn yet: whatever covers it has to stay.</summary>
    public bool IsVeiled => FramesToPicture > 0;

    /// <summary>
    /// Something covers the whole screen, and the frame that runs has work enough, so its scene isn't drawn. The next ones make
    /// ready what the first drawing of a new place needs, a part each.
    /// </summary>
    public void Veil() => FramesToPicture = Device is null ? 0 : VeiledFrames;

    protected override void OnBegin()
    {
        App.Assets.Add(new ModelLoader());
        App.Assets.Add(new MeshLoader());
        App.Assets.Add(new TextureLoader());
        App.Assets.Add(new SpriteLoader());
        App.Assets.Add(new MaterialLoader());
        App.Frame.Add(FramePhase.Draw, RunPlainEffects);
        App.Frame.Add(FramePhase.FrameEnd, EndFrame);
    }

    /// <summary>Counts frames that aren't drawn too, as of a window that is out of sight.</summary>
    void EndFrame()
    {
        Passing.Clear();
        FramesToPicture = Math.Max(FramesToPicture - 1, 0);
    }

    internal void Render(Camera camera)
    {
        if (Device is { } device)
            device.Render(camera);
        else
            RunPlainEffects(camera);
    }

    /// <summary>Whether a camera would draw it now.</summary>
    internal bool Shows(Renderer renderer)
    {
        if (!renderer.IsActive || renderer.Shadows == ShadowMode.Only)
            return false;
        foreach (var camera in Cameras)
            if (Layers.Has(camera.LayerMask, renderer.SceneObject.Layer) && camera.Sees(renderer.Bounds))
                return true;
        return false;
    }

    void RunPlainEffects()
    {
        for (var i = 0; Device is null && i < Cameras.Count; i++)
            RunPlainEffects(Cameras[i]);
    }

    /// <summary>Without a window, effects of cameras are asked all the same: game code waits for what they do.</summary>
    void RunPlainEffects(Camera camera)
    {
        var components = camera.SceneObject.Components;
        for (var i = 0; i < components.Count; i++)
            if (components[i] is CameraEffect { IsActive: true } effect)
                RunPlain(effect, camera);
    }

    void RunPlain(CameraEffect effect, Camera camera)
    {
        var size = camera.PixelSize;
        plain ??= new RenderTarget((int)size.X, (int)size.Y, depth: false);
        plain.Resize((int)size.X, (int)size.Y);
        try
        {
            effect.OnImage(plain, camera.Target);
        }
        catch (Exception e)
        {
            Log.Exception(e, effect);
        }
    }
}
