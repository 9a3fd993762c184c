/*
 * Goes through the labels of the current scene and reports those that overlap, are cut or stick
 * out. Look picks the visible ones and hands them to Compare, which turns each into a Box in world
 * coordinates and tests it against its clip or window. It is then held against the labels read
 * earlier in the same pass, so that a pair is met once. Findings go to Count, which comes from
 * Watch.
 */
using System.Numerics;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>Watches a running scene for texts that run into each other, leave their window or are cut at the side.</summary>
sealed class Texts : Watch
{
    /// <summary>Units.</summary>
    const float Tolerance = 3;

    /// <summary>
    /// Boxes of the current pass, already cropped to their clip. Look empties it, or texts would
    /// run into their own places of the pass before.
    /// </summary>
    readonly List<(Label Text, Box Place, SceneObject? Window)> read = [];

    protected override void Look()
    {
        read.Clear();
        foreach (var text in App.Current.Scene.FindAll<Label>())
            if (text.Enabled && text.Text.Length > 0 && text.Color.A * text.Tint.A > 0.05f && IsSeen(text.SceneObject))
                Compare(text);
    }

    void Compare(Label text)
    {
        var place = Box.Of(text);
        var window = WindowOf(text.SceneObject);
        if (text.SceneObject.GetInParents<Clip>() is { } clip)
        {
            var open = Box.Of(RectNode.Of(clip.SceneObject)!);
            // Scrolled out of sight: neither reported nor kept, so it can't run into anything.
            if (!open.Meets(place, 0))
                return;
            // Only left and right are tested: a text ending 10 units beyond the right edge is
            // reported, one reaching as far below the lower edge is not.
            if (Math.Max(open.Left - place.Left, place.Right - open.Right) > Tolerance)
                Count($"{NameOf(text)} is cut at the side");
            place = place.Within(open);
        }
        else if (window != null && place.Beyond(Box.Of(RectNode.Of(window)!)) is > Tolerance and var over)
            Count($"{NameOf(text)} leaves its window by {over:0} units");
        // The same window and canvas are asked for, as a window lying over another covers its
        // texts without a clash.
        foreach (var (other, taken, where) in read)
            if (where == window && place.Meets(taken, Tolerance) && other.SceneObject.GetInParents<Canvas>() == text.SceneObject.GetInParents<Canvas>())
                Count($"{NameOf(text)} runs into {NameOf(other)}");
        read.Add((text, place, window));
    }

    /// <summary>What people say in the world floats wherever they stand.</summary>
    static bool IsSeen(SceneObject text)
    {
        for (var at = text; at != null; at = at.Parent)
            if (at.Get<UiGroup>() is { Alpha: < 0.05f } || at.Get<Canvas>() is { Enabled: false } || at.Get<WhoopText>() != null)
                return false;
        return true;
    }

    static SceneObject? WindowOf(SceneObject text)
    {
        for (var at = text.Parent; at != null; at = at.Parent)
            if (at.Get<Frame>() is { Style: "Panel" or "Tip" })
                return at;
        return null;
    }

    static string NameOf(Label text) => $"'{(text.Text.Length > 30 ? text.Text[..30] + "…" : text.Text)}' ({text.SceneObject.Parent?.Name}/{text.SceneObject.Name})";

    readonly record struct Box(float Left, float Bottom, float Right, float Top)
    {
        public static Box Of(RectNode rect) => Of(rect, rect.LocalMin, rect.LocalMax);

        /// <summary>What the letters cover, which may be more than the text's own rectangle.</summary>
        public static Box Of(Label text)
        {
            var rect = text.Rect;
            var needed = new Vector2(text.Wrap || text.Table || text.Columns > 1 ? MathF.Min(text.PreferredWidth, rect.Size.X) : text.PreferredWidth, text.PreferredHeight);
            var share = new Vector2(
                text.Align is Anchor.Left or Anchor.TopLeft or Anchor.BottomLeft ? 0 : text.Align is Anchor.Right or Anchor.TopRight or Anchor.BottomRight ? 1 : 0.5f,
                text.Align is Anchor.Bottom or Anchor.BottomLeft or Anchor.BottomRight ? 0 : text.Align is Anchor.Top or Anchor.TopLeft or Anchor.TopRight ? 1 : 0.5f);
            // The free room may be negative. A centred text 140 wide in a rectangle of 100 starts
            // 20 units left of it: (100 - 140) * 0.5.
            var low = rect.LocalMin + (rect.Size - needed) * share;
            // A line is higher than its letters.
            var air = new Vector2(0, text.FontSize * 0.2f);
            return Of(rect, low + air, low + needed - air);
        }

        public bool Meets(Box other, float by) => Math.Min(Right, other.Right) - Math.Max(Left, other.Left) > by && Math.Min(Top, other.Top) - Math.Max(Bottom, other.Bottom) > by;

        /// <summary>
        /// The largest overhang of the four sides, negative when the box lies inside with room all
        /// round.
        /// </summary>
        public float Beyond(Box all) => Math.Max(Math.Max(all.Left - Left, Right - all.Right), Math.Max(all.Bottom - Bottom, Top - all.Top));

        public Box Within(Box all) => new(Math.Max(Left, all.Left), Math.Max(Bottom, all.Bottom), Math.Min(Right, all.Right), Math.Min(Top, all.Top));

        static Box Of(RectNode rect, Vector2 low, Vector2 high)
        {
            var (a, b) = (rect.SceneObject.ToWorld(new(low, 0)), rect.SceneObject.ToWorld(new(high, 0)));
            return new(a.X, a.Y, b.X, b.Y);
        }
    }
}
