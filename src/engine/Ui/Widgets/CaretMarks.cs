/*
 * Draws only while the field is being typed in: over a selection it paints a box and the same text
 * again in another colour, otherwise the caret when it is lit.
 */
using System.Numerics;
using SkiaSharp;

namespace Zelk.Engine;

/// <summary>Stands beside a field's label and draws the caret and the selected part over it.</summary>
public sealed class CaretMarks : Graphic
{
    static readonly Color Selected = new(0.102f, 0.094f, 0.055f);

    public CaretMarks() => CatchesPointer = false;

    public InputField? Field { get; set; }

    protected internal override void Draw(UiPainter painter, Vector2 size)
    {
        if (Field is not { IsTyping: true, Line: { } label })
            return;
        var (first, last, caret, lit) = Field.Marks;
        var layout = label.Current(size.X);
        var top = UiPainter.TextTop(layout, size, label.Align);
        var start = UiPainter.LineLeft(layout.Width, size, label.Align);
        if (last > first)
        {
            var (left, right) = (start + layout.LeftOf(first), start + layout.LeftOf(last));
            painter.Canvas.Save();
            // The whole text is drawn again, so the clip keeps the other colour to the selected
            // part, with one unit to spare on each side.
            painter.Canvas.ClipRect(new SKRect(left - 1, top, right + 1, top + layout.Height));
            // The box goes first, or it would cover the text.
            painter.Box(left - 1, top, right - left + 2, layout.Height, painter.Theme.Active);
            painter.Text(layout, size, label.Align, Selected, false);
            painter.Canvas.Restore();
        }
        else if (lit)
            painter.Box(start + layout.LeftOf(caret), top + 1, 2, layout.Height - 2, painter.Theme.Active);
    }
}
