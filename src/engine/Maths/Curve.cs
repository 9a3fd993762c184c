namespace Zelk.Engine;

public readonly record struct CurveKey(float Time, float Value);

/// <summary>A value over time through its keys, smoothly; before the first and after the last key it stands still.</summary>
public sealed class Curve(params CurveKey[] keys)
{
    readonly CurveKey[] keys = [.. keys.OrderBy(x => x.Time)];

    public IReadOnlyList<CurveKey> Keys => keys;

    public float At(float time)
    {
        if (keys.Length == 0)
            return 0;
        if (time <= keys[0].Time)
            return keys[0].Value;
        for (var i = 1; i < keys.Length; i++)
            if (time < keys[i].Time)
                return Between(i - 1, time);
        return keys[^1].Value;
    }

    float Between(int i, float time)
    {
        var (a, b) = (keys[i], keys[i + 1]);
        var width = b.Time - a.Time;
        var t = (time - a.Time) / width;
        var (t2, t3) = (t * t, t * t * t);
        return (((2 * t3) - (3 * t2) + 1) * a.Value) + ((t3 - (2 * t2) + t) * width * Slope(i))
            + (((3 * t2) - (2 * t3)) * b.Value) + ((t3 - t2) * width * Slope(i + 1));
    }

    float Slope(int i)
    {
        if (i == 0 || i == keys.Length - 1)
            return 0;
        var (before, after) = (keys[i - 1], keys[i + 1]);
        // Flat at peaks and dips, so that the curve never leaves the range of its keys.
        if ((keys[i].Value - before.Value) * (after.Value - keys[i].Value) <= 0)
            return 0;
        return (after.Value - before.Value) / (after.Time - before.Time);
    }
}
