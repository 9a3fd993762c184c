/*
 * Carries the edited text into the labels and turns screen points back into places in the text.
 * Pointer handlers ask PlaceAt, while OnStep moves a long line after the frame's strokes. Both
 * measure with the layout of Line.
 */
using System.Numerics;

namespace Zelk.Engine;

public partial class InputField
{
    const double BlinkTime = 0.5;

    /// <summary>
    /// Blinking counts from here: lit for 0.5 s, then dark, so at 0.7 s (int)1.4 is odd and the
    /// caret hidden.
    /// </summary>
    [NonSerialized]
    double caretShown;

    /// <summary>What the label draws over its text: the selected places, and whether the caret can be seen now.</summary>
    internal (int First, int Last, int Caret, bool Lit) Marks =>
        (edit.First, edit.Last, edit.Caret, (int)((Time.RealNow - caretShown) / BlinkTime) % 2 == 0);

    void ShowCaret() => caretShown = Time.RealNow;

    void ShowText()
    {
        if (Line != null)
            Line.Text = text;
        if (Hint != null)
            Hint.Enabled = text.Length == 0;
    }

    int PlaceAt(Vector2 screen)
    {
        // Without a line or a local point the end of the text is taken.
        if (Line == null || !Line.Rect.TryGetLocalPoint(screen, out var point))
            return text.Length;
        var layout = Line.Current(Line.Rect.Size.X);
        return layout.Source[layout.Nearest(point.X - Line.Rect.LocalMin.X - TextStart(layout), 0)];
    }

    /// <summary>A text longer than its field moves along with the caret.</summary>
    void KeepCaretInView()
    {
        if (Line == null || Line.Rect.Parent is not { } view)
            return;
        var layout = Line.Current(Line.Rect.Size.X);
        var start = TextStart(layout);
        var caret = start + layout.LeftOf(edit.Caret);
        var room = view.Size.X - 2;
        var shift = Line.Rect.AnchoredPosition.X;
        var wanted = layout.Width <= room ? 0 : Maths.Clamp(shift, room - caret - 2, -caret);
        // Leaves no gap at either end: with room 98, start 0 and width 200 the shift stays between
        // -104 and 0.
        if (layout.Width > room)
            wanted = Maths.Clamp(wanted, room - start - layout.Width - 2, -start);
        if (wanted != shift)
            Line.Rect.AnchoredPosition = Line.Rect.AnchoredPosition with { X = wanted };
    }

    float TextStart(TextLayout layout) => UiPainter.LineLeft(layout.Width, Line!.Rect.Size, Line.Align);
}
