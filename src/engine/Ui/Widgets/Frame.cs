using System.Numerics;
using SkiaSharp;

namespace Zelk.Engine;

/// <summary>A painted plate in one of the theme's styles: a window, a button, a cell for things.</summary>
public sealed class Frame : Graphic, IStateLook, IPaintOnce
{
    FrameState state;
    [NonSerialized]
    FrameState before;
    [NonSerialized]
    FrameState painted;
    [NonSerialized]
    double changed;
    [NonSerialized]
    float seconds;

    /// <summary>The name of a frame in the theme: "Panel", "Tip", "Button", "Cell" ...</summary>
    public string Style { get; set; } = "Panel";

    /// <summary>Another cut than the style's; -1 keeps that.</summary>
    public float Cut { get; set; } = -1;

    /// <summary>Another edge than the style's: amber marks what is active.</summary>
    public Color? Edge { get; set; }

    /// <summary>Another strength of a panel's fill; -1 keeps the style's.</summary>
    public float Opacity { get; set; } = -1;

    public bool Screws { get; set; }

    /// <summary>A measuring scale along the lower edge.</summary>
    public bool Ticks { get; set; }

    /// <summary>Gives panels of one size different scratches.</summary>
    public int Seed { get; set; }

    public FrameState Look
    {
        get => state;
        set => Show(value, 0);
    }

    public void Show(FrameState to, float duration)
    {
        if (state == to)
            return;
        (before, state) = (state, to);
        (changed, seconds) = (Time.RealNow, duration);
    }

    protected internal override float Spill => PanelPainter.Margin;

    protected internal override void Draw(UiPainter painter, Vector2 size)
    {
        var look = painter.Theme.Frame(Style);
        var t = seconds <= 0 ? 1 : (float)(Time.RealNow - changed) / seconds;
        // The old look stays below until the new one covers it.
        if (t < 1)
            DrawState(painter, size, look, before, Color * Tint);
        DrawState(painter, size, look, state, Color * Tint * new Color(1, 1, 1, Maths.Clamp01(t)));
    }

    void IPaintOnce.PaintOnce(SKCanvas canvas, Vector2 size)
    {
        var look = Ui.Theme.Frame(Style);
        if (look.Plate)
            PanelPainter.Paint(canvas, size.X, size.Y, look, look[painted], Wear(look));
        else
            FramePainter.Paint(canvas, size.X, size.Y, look, look[painted], Cut >= 0 ? Cut : look.Cut);
    }

    void DrawState(UiPainter painter, Vector2 size, FrameLook look, FrameState shown, Color color)
    {
        painted = shown;
        var variant = look.Plate ? Wear(look).GetHashCode() : (int)(Cut * 16);
        painter.Cached(look[shown], variant, size, look.Plate ? PanelPainter.Margin : FramePainter.Margin, this, color);
    }

    PanelWear Wear(FrameLook look) => new(
        Cut >= 0 ? Cut : look.Cut,
        Edge ?? look[painted].Edge,
        Opacity >= 0 ? Opacity : look[painted].Opacity,
        Screws,
        Ticks,
        Seed);
}
