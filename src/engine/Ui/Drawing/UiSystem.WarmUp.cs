/*
 * Paints a panel, a frame and a line of text onto small throwaway surfaces, so that first-use
 * costs are paid before a window needs them.
 */
using SkiaSharp;

namespace Zelk.Engine;

public sealed partial class UiSystem
{
    /// <summary>Loads typefaces and sets painting going, so that the first window opens as quickly as the next.</summary>
    internal void WarmUp()
    {
        var (look, words) = (Theme.Frame("Panel"), new TextSetter());
        // Runs beside the text below, on a surface of its own; the theme's look was read before it
        // starts.
        var painting = Task.Run(() =>
        {
            using var sheet = SKSurface.Create(new SKImageInfo(64, 64));
            PanelPainter.Paint(sheet.Canvas, 64, 64, look, look.Normal, new PanelWear(8, look.Normal.Edge, 1, true, true, 0));
            FramePainter.Paint(sheet.Canvas, 64, 64, look, look.Normal, 8);
        });
        using var surface = SKSurface.Create(new SKImageInfo(64, 64));
        (painter.Canvas, painter.Theme) = (surface.Canvas, Theme);
        using (var text = words.Set("Abc 1 <b>Abc 1</b> <i>Abc</i>", new TextStyle(16, false, false), "", true, float.PositiveInfinity, 1))
            painter.Text(text, new(64), Anchor.Left, Theme.Text, shadow: true);
        // Returns only when both are done; a failure in the task is thrown here.
        painting.Wait();
    }
}
