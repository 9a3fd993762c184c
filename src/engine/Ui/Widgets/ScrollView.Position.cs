using System.Numerics;

namespace Zelk.Engine;

public partial class ScrollView
{
    /// <summary>0 at the bottom and 1 at the top; beyond both while the content is stretched.</summary>
    public float VerticalPosition
    {
        get => Relative(1);
        set => SetRelative(1, value);
    }

    /// <summary>0 at the left and 1 at the right.</summary>
    public float HorizontalPosition
    {
        get => Relative(0);
        set => SetRelative(0, value);
    }

    public Vector2 RelativePosition
    {
        get => new(HorizontalPosition, VerticalPosition);
        set => (HorizontalPosition, VerticalPosition) = (value.X, value.Y);
    }

    RectNode View => ViewPort != null ? ViewPort : RectNode.Of(SceneObject)!;

    /// <summary>The content's pivot in the space of its parent, the view port.</summary>
    Vector2 ContentPosition
    {
        get
        {
            var place = Content!.SceneObject.LocalPosition;
            return new Vector2(place.X, place.Y);
        }
    }

    void MoveTo(Vector2 position)
    {
        var step = position - ContentPosition;
        Content!.AnchoredPosition += new Vector2(Horizontal ? step.X : 0, Vertical ? step.Y : 0);
    }

    /// <summary>How far a place of the content leaves an empty border in the view.</summary>
    Vector2 Beyond(Vector2 position)
    {
        var (min, max) = (position + Content!.LocalMin, position + Content.LocalMax);
        var (viewMin, viewMax) = (View.LocalMin, View.LocalMax);
        return new Vector2(
            Horizontal ? Beyond(min.X, max.X, viewMin.X, viewMax.X, keepStart: true) : 0,
            Vertical ? Beyond(min.Y, max.Y, viewMin.Y, viewMax.Y, keepStart: false) : 0);
    }

    // A content smaller than the view stays at its left or top edge.
    static float Beyond(float min, float max, float viewMin, float viewMax, bool keepStart)
    {
        if (max - min <= viewMax - viewMin)
            return keepStart ? min - viewMin : max - viewMax;
        return min > viewMin ? min - viewMin : max < viewMax ? max - viewMax : 0;
    }

    float Relative(int axis)
    {
        if (Content == null)
            return axis;
        // What was just added counts.
        Ui.System.Layouts.Run();
        var (room, hidden) = Hidden(axis);
        return room <= 0.01f ? axis : hidden / room;
    }

    void SetRelative(int axis, float value)
    {
        if (Content == null || float.IsNaN(value))
            return;
        Ui.System.Layouts.Run();
        var (room, hidden) = Hidden(axis);
        var step = hidden - (MathF.Max(0, room) * value);
        if (MathF.Abs(step) < 0.005f)
            return;
        Content.AnchoredPosition += axis == 0 ? new Vector2(step, 0) : new Vector2(0, step);
        Stop();
        Report();
    }

    /// <summary>How much longer the content is than the view, and how much of it is hidden below or to the left.</summary>
    (float Room, float Hidden) Hidden(int axis)
    {
        var min = ContentPosition + Content!.LocalMin - View.LocalMin;
        var room = Content.Size - View.Size;
        return axis == 0 ? (room.X, -min.X) : (room.Y, -min.Y);
    }

    void Report()
    {
        var now = new Vector2(Relative(0), Relative(1));
        if (VerticalBar is { } bar)
            Show(bar, 1, now.Y);
        if (HorizontalBar is { } other)
            Show(other, 0, now.X);
        if (now == lastRelative)
            return;
        var first = float.IsNaN(lastRelative.X);
        lastRelative = now;
        if (!first)
            OnChanged.Raise(now);
    }

    void Show(ScrollBar bar, int axis, float value)
    {
        var (view, content) = axis == 0 ? (View.Size.X, Content!.Size.X) : (View.Size.Y, Content!.Size.Y);
        bar.Part = content <= 0 ? 1 : view / content;
        following = true;
        bar.Value = value;
        following = false;
    }

    [NonSerialized]
    bool following;

    void FollowVerticalBar(float value)
    {
        if (!following)
            VerticalPosition = value;
    }

    void FollowHorizontalBar(float value)
    {
        if (!following)
            HorizontalPosition = value;
    }
}
