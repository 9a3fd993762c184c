namespace Zelk.Engine.Drawing;

/// <summary>
/// Lines of a grid along one direction, close together where the corners of a ground are: its makers put most of them
/// where people look.
/// </summary>
sealed class GroundLines
{
    /// <summary>The part of all lines that stands at equal distances, so that nothing is left out.</summary>
    const float Even = 0.15f;

    const int Sections = 64;

    readonly float[] lines;

    public GroundLines(float[] corners, int squares)
    {
        var (low, high) = (corners.Min(), corners.Max());
        var section = (high - low) / Sections;
        var counts = new float[Sections];
        foreach (var corner in corners)
            counts[Math.Min((int)((corner - low) / section), Sections - 1)] += 1f / corners.Length;
        lines = new float[squares + 1];
        var (line, passed) = (0, 0f);
        for (var i = 0; i < Sections; i++)
        {
            var share = (counts[i] * (1 - Even)) + (Even / Sections);
            for (; line < squares && line <= (passed + share) * squares; line++)
                lines[line] = low + (section * (i + (((line / (float)squares) - passed) / share)));
            passed += share;
        }
        lines[squares] = high;
    }

    public int Squares => lines.Length - 1;

    public float this[int line] => lines[line];

    /// <summary>How many lines, and parts of the way to the next, lie before a place.</summary>
    public float At(float place)
    {
        var found = Array.BinarySearch(lines, place);
        if (found >= 0)
            return found;
        var next = Math.Clamp(~found, 1, Squares);
        return next - 1 + ((place - lines[next - 1]) / (lines[next] - lines[next - 1]));
    }
}
