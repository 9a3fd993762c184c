using System.Numerics;
using SkiaSharp;

namespace Zelk.Engine;

/// <summary>Shows the free places of the grid beside it as empty cells, down to the lower edge.</summary>
public sealed class FreePlaces : Graphic, IPaintOnce
{
    public FreePlaces() => CatchesPointer = false;

    /// <summary>The name of a frame in the theme.</summary>
    public string Style { get; set; } = "Cell";

    protected internal override void Draw(UiPainter painter, Vector2 size)
    {
        if (SceneObject.Get<Grid>() is not { } grid)
            return;
        var look = painter.Theme.Frame(Style)[FrameState.Empty];
        for (var i = grid.Taken; grid.CornerOf(i) is var corner && corner.Y + grid.Cell.Y <= size.Y + 0.01f; i++)
        {
            painter.Canvas.Save();
            painter.Canvas.Translate(corner.X, corner.Y);
            painter.Cached(look, 0, grid.Cell, FramePainter.Margin, this, Color * Tint);
            painter.Canvas.Restore();
        }
    }

    void IPaintOnce.PaintOnce(SKCanvas canvas, Vector2 size)
    {
        var look = Ui.Theme.Frame(Style);
        FramePainter.Paint(canvas, size.X, size.Y, look, look[FrameState.Empty], look.Cut);
    }
}
