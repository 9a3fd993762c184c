using System.Numerics;

namespace Zelk.Engine;

/// <summary>Short forms for people who write windows.</summary>
public sealed partial class RectNode
{
    /// <summary>Sets anchors and pivot together; stretched sides follow the parent exactly until an inset is given.</summary>
    public Anchor At
    {
        set
        {
            var (min, max) = value switch
            {
                Anchor.TopLeft => (new Vector2(0, 1), new Vector2(0, 1)),
                Anchor.Top => (new Vector2(0.5f, 1), new Vector2(0.5f, 1)),
                Anchor.TopRight => (Vector2.One, Vector2.One),
                Anchor.Left => (new Vector2(0, 0.5f), new Vector2(0, 0.5f)),
                Anchor.Right => (new Vector2(1, 0.5f), new Vector2(1, 0.5f)),
                Anchor.BottomLeft => (Vector2.Zero, Vector2.Zero),
                Anchor.Bottom => (new Vector2(0.5f, 0), new Vector2(0.5f, 0)),
                Anchor.BottomRight => (new Vector2(1, 0), new Vector2(1, 0)),
                Anchor.Fill => (Vector2.Zero, Vector2.One),
                Anchor.FillTop => (new Vector2(0, 1), Vector2.One),
                Anchor.FillBottom => (Vector2.Zero, new Vector2(1, 0)),
                Anchor.FillLeft => (Vector2.Zero, new Vector2(0, 1)),
                Anchor.FillRight => (new Vector2(1, 0), Vector2.One),
                _ => (new Vector2(0.5f), new Vector2(0.5f)),
            };
            Pivot = (min + max) / 2;
            AnchorMin = min;
            AnchorMax = max;
            SizeDelta = new Vector2(min.X == max.X ? sizeDelta.X : 0, min.Y == max.Y ? sizeDelta.Y : 0);
        }
    }

    /// <summary>Left, top, width and height from the parent's upper left corner, y down.</summary>
    public Vector4 Box
    {
        set
        {
            At = Anchor.TopLeft;
            AnchoredPosition = new Vector2(value.X, -value.Y);
            SizeDelta = new Vector2(value.Z, value.W);
        }
    }

    /// <summary>Distances inwards from the anchors: left, top, right and bottom.</summary>
    public Vector4 Inset
    {
        set
        {
            var min = new Vector2(value.X, value.W);
            var max = new Vector2(-value.Z, -value.Y);
            SizeDelta = max - min;
            AnchoredPosition = min + ((max - min) * pivot);
        }
    }
}
