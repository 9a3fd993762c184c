using System.Numerics;

namespace Zelk.Engine;

/// <summary>A scale along a track: short marks from the upper edge, every fifth longer.</summary>
public sealed class TickMarks : Graphic
{
    public int Count { get; set; } = 11;

    public TickMarks() => CatchesPointer = false;

    protected internal override void Draw(UiPainter painter, Vector2 size)
    {
        for (var i = 0; i < Count; i++)
            painter.Box(((size.X - 1) * i / MathF.Max(1, Count - 1)), 0, 1, i % 5 == 0 ? size.Y : size.Y * 0.6f, painter.Theme.Edge.WithAlpha(0.5f * Color.A));
    }
}
