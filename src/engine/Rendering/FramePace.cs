namespace Zelk.Engine;

/// <summary>
/// Where the processor draws, a game that falls far behind gathers light at a smaller size until it keeps up.
/// Pictures that are taken, not played, always have their full size.
/// </summary>
public sealed class FramePace
{
    const int Frames = 24;
    const double Slow = 1 / 14.0;
    const double Quick = 1 / 28.0;

    static readonly float[] Sizes = [1, 0.86f, 0.75f, 0.62f, 0.5f];

    double sum;
    int count;
    int step;

    /// <summary>The part of the full size that the last frames allow.</summary>
    public float Size => Sizes[step];

    public void Note(double seconds)
    {
        sum += Math.Min(seconds, 0.25);
        if (++count < Frames)
            return;
        var mean = sum / count;
        (sum, count) = (0, 0);
        if (mean > Slow && step < Sizes.Length - 1)
            step++;
        else if (mean < Quick && step > 0)
            step--;
    }
}
