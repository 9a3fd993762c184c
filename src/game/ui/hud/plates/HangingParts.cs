using System.Numerics;
using Zelk.Engine;

namespace Zelk;

/// <summary>What of the interface hangs from the upper edge of the picture. Plates below it can't be read.</summary>
sealed class HangingParts
{
    /// <summary>Pixels that stay free around a plate.</summary>
    const float Gap = 4;

    readonly List<Frame> frames = [];
    readonly List<(float Left, float Bottom, float Right)> parts = [];

    public void Read(SceneObject? instruments)
    {
        frames.Clear();
        parts.Clear();
        if (instruments == null)
            return;
        instruments.CollectInChildren(frames);
        Span<Vector3> corners = stackalloc Vector3[4];
        foreach (var frame in frames)
        {
            frame.Rect.GetCorners(corners);
            if (corners[0].Y > Screen.Height / 2)
                parts.Add((corners[0].X, corners[0].Y, corners[2].X));
        }
    }

    /// <summary>How many pixels a plate must go down to be seen whole.</summary>
    public float HowFarDown(Vector2 min, Vector2 max)
    {
        var down = MathF.Max(0, max.Y + Gap - Screen.Height);
        foreach (var (left, bottom, right) in parts)
            if (left < max.X + Gap && min.X - Gap < right)
                down = MathF.Max(down, max.Y + Gap - bottom);
        return down;
    }
}
