namespace Zelk.Engine;

/// <summary>Game time and real time, both counted in frames: no other clock is asked, so runs repeat.</summary>
public sealed class Clock
{
    public const double FixedStep = 1.0 / 60;

    /// <summary>A slow load does not move the world further than this.</summary>
    const double LongestFrame = 0.1;

    float scale = 1;

    /// <summary>How fast game time runs; 0 pauses it.</summary>
    public float Scale
    {
        get => scale;
        set => scale = float.IsFinite(value) && value > 0 ? value : 0;
    }

    public float Delta { get; private set; }

    public float RealDelta { get; private set; }

    public double Now { get; private set; }

    public double RealNow { get; private set; }

    public int Frame { get; private set; }

    public void Advance(double elapsed)
    {
        var real = Math.Clamp(elapsed, 0, LongestFrame);
        RealDelta = (float)real;
        Delta = (float)(real * scale);
        RealNow += real;
        Now += real * scale;
        Frame++;
    }
}
