namespace Zelk.Engine;

/// <summary>
/// Where the processor draws, a game that falls far behind gathers light at a smaller size until it keeps up.
/// Pictures that are taken, not played, always have their full size.
/// </summary>
public sealed class FramePace
{
    const int Frames = 24;

    /// <summary>Down to three quarters the size is hardly missed; less is only for who could not play otherwise.</summary>
    static readonly (float Size, double Slow, double Quick)[] Steps =
    [
        (1, 1 / 29.5, 0),
        (0.86f, 1 / 29.5, 1 / 42.0),
        (0.75f, 1 / 14.0, 1 / 42.0),
        (0.62f, 1 / 14.0, 1 / 28.0),
        (0.5f, double.PositiveInfinity, 1 / 28.0),
    ];

    double sum;
    int count;
    int step;

    /// <summary>The part of the full size that the last frames allow.</summary>
    public float Size => Steps[step].Size;

    public void Note(double seconds)
    {
        sum += Math.Min(seconds, 0.25);
        if (++count < Frames)
            return;
        var mean = sum / count;
        (sum, count) = (0, 0);
        if (mean > Steps[step].Slow)
            step++;
        else if (mean < Steps[step].Quick)
            step--;
    }
}
