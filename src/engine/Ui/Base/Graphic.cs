using System.Numerics;

namespace Zelk.Engine;

/// <summary>Something that is seen, or at least hit, within its object's rectangle.</summary>
public abstract class Graphic : Component
{
    readonly TintFade fade = new();
    Color color = Color.White;

    [field: NonSerialized]
    public RectNode Rect { get; private set; } = null!;

    public virtual Color Color
    {
        get => color;
        set => color = value;
    }

    public float Alpha
    {
        get => Color.A;
        set => Color = Color.WithAlpha(value);
    }

    /// <summary>Whether the pointer hits it; handlers may stand on any object above.</summary>
    public bool CatchesPointer { get; set; } = true;

    /// <summary>A colour on top of the graphic's own, which buttons fade by their state.</summary>
    public Color Tint => fade.Now;

    /// <summary>Fades the tint in real time; at once with 0 seconds.</summary>
    public void FadeTint(Color to, float seconds) => fade.Start(to, seconds);

    protected internal override void Attached() => Rect = SceneObject.GetOrAdd<RectNode>();

    /// <summary>How far it may draw beyond its rectangle, in units: what lies further off the screen is skipped.</summary>
    protected internal virtual float Spill => 24;

    /// <summary>Draws into a space whose origin is the rectangle's upper left corner, y down.</summary>
    protected internal abstract void Draw(UiPainter painter, Vector2 size);

    /// <summary>Whether the pointer hits the graphic at a screen point that lies in its rectangle.</summary>
    protected internal virtual bool IsHit(Vector2 screen) => true;
}
