namespace Zelk.Engine;

/// <summary>A stretch of a line that is struck through or, in fields, under the caret.</summary>
readonly record struct TextStroke(float X, float Width, float Y, float Thickness, Color? Color);

/// <summary>One laid out line. First and End are places in the list of characters.</summary>
sealed class TextLine
{
    public int First { get; init; }

    /// <summary>After the last character, blanks and line break included.</summary>
    public int End { get; init; }

    /// <summary>What follows the line's last tab; none at -1.</summary>
    public int AfterTab { get; init; } = -1;

    public float Width { get; set; }

    /// <summary>From the text's upper edge.</summary>
    public float Top { get; set; }

    public float Height { get; init; }

    public float Baseline { get; set; }

    public List<TextPiece> Pieces { get; } = [];

    public List<TextStroke> Strokes { get; } = [];
}
