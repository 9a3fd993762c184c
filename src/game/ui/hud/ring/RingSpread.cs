using System.Numerics;

namespace Zelk;

/// <summary>Shares a ring evenly among its active entries, the first one at the top and the others clockwise.</summary>
public sealed class RingSpread : Component
{
    /// <summary>Degrees left free between two entries.</summary>
    const float Gap = 5;

    protected override void OnEnable()
    {
        var parts = SceneObject.GetAllInChildren<RingPart>();
        for (var i = 0; i < parts.Count; i++)
            Put(parts[i], -90 + (360f * i / parts.Count), 360f / parts.Count);
    }

    /// <summary>The entry stands in the middle of its part, which is drawn around the ring's.</summary>
    static void Put(RingPart part, float angle, float span)
    {
        (part.From, part.To) = (angle - ((span - Gap) / 2), angle + ((span - Gap) / 2));
        var entry = RectNode.Of(part.SceneObject.Parent);
        if (entry == null)
            return;
        var (sin, cos) = MathF.SinCos(angle * MathF.PI / 180);
        entry.AnchoredPosition = new Vector2(cos, -sin) * part.Rect.Size.X * (1 + part.Inner) / 4;
        part.Rect.AnchoredPosition = -entry.AnchoredPosition;
    }
}
