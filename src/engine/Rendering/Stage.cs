using SkiaSharp;

namespace Zelk.Engine;

/// <summary>All that could be seen at the moment: what is active, in the order in which it came.</summary>
public sealed class Stage : Service
{
    public List<Renderer> Renderers { get; } = [];

    public List<Light> Lights { get; } = [];

    public List<Camera> Cameras { get; } = [];

    /// <summary>How many times the scene was drawn.</summary>
    internal static int Drawn { get; set; }

    internal List<PassingMesh> Passing { get; } = [];

    /// <summary>Paints the interface over each finished frame: canvas, width, height.</summary>
    internal Action<SKCanvas, int, int>? PaintFlat { get; set; }

    /// <summary>None without a window.</summary>
    internal IGraphicsDevice? Device { get; set; }

    protected override void OnBegin()
    {
        App.Assets.Add(new ModelLoader());
        App.Assets.Add(new TextureLoader());
        App.Assets.Add(new SpriteLoader());
        App.Assets.Add(new MaterialLoader());
        App.Frame.Add(FramePhase.FrameEnd, Passing.Clear);
    }
}
