using System.Numerics;
using Raycast2DUtils;
using Zelk.Engine;

namespace Zelk;

/// <summary>What instruments, and whatever else has to be seen, leave free of the picture. In pixels from the lower left.</summary>
sealed partial class FreeArea
{
    /// <summary>Between two things.</summary>
    const float Gap = 6;

    /// <summary>How finely and how far a free place is looked for, in pixels.</summary>
    const float Step = 6;
    const float Furthest = 400;

    readonly List<Frame> frames = [];
    readonly List<Dial> dials = [];
    readonly List<(Vector2 Min, Vector2 Max, bool Floats)> taken = [];

    public void Clear() => taken.Clear();

    /// <param name="middle">Of the part that is taken.</param>
    /// <param name="half">Half of its size.</param>
    /// <param name="floats">Something else over the world, which may be covered where there is no other room.</param>
    public void Take(Vector2 middle, Vector2 half, bool floats = false) => taken.Add((middle - half, middle + half, floats));

    public void TakeInstruments(SceneObject? instruments)
    {
        if (instruments == null || !instruments.ActiveInHierarchy || (Canvas.Of(instruments).Exists(out var canvas) && !canvas.Enabled))
            return;
        frames.Clear();
        dials.Clear();
        instruments.CollectInChildren(frames);
        instruments.CollectInChildren(dials);
        foreach (var frame in frames)
            Take(frame.Rect);
        foreach (var dial in dials)
            Take(dial.Rect);
    }

    /// <param name="half">Half of the size that is wanted.</param>
    public bool HasRoom(Vector2 middle, Vector2 half)
    {
        var (min, max, edge) = (middle - half, middle + half, Screen.Size - new Vector2(Gap));
        if (min.X < Gap || min.Y < Gap || max.X > edge.X || max.Y > edge.Y)
            return false;
        foreach (var other in taken)
            if (other.Min.X - Gap < max.X && min.X < other.Max.X + Gap && other.Min.Y - Gap < max.Y && min.Y < other.Max.Y + Gap)
                return false;
        return true;
    }

    /// <summary>The last free place on the way from one point toward another, or else the nearest to where that leaves the picture.</summary>
    public Vector2 Toward(Vector2 from, Vector2 to, Vector2 half)
    {
        var (room, cut) = (half + new Vector2(Gap), default(Raycast2DLineRect.LineRectResult));
        Raycast2DLineRect.RaycastLineRect(from, to, new Vector4(room, Screen.Width - (2 * room.X), Screen.Height - (2 * room.Y)), ref cut);
        var way = (to - from) * (cut.HaveHit ? cut.t_exit : 1);
        var step = Step / MathF.Max(way.Length(), Step);
        for (var share = 1f; share > 0; share -= step)
            if (HasRoom(from + (way * share), half))
                return from + (way * Last(share, MathF.Min(share + step, 1)));
        return Aside(from + way, half);

        // It would go in steps while the camera glides.
        float Last(float free, float covered)
        {
            for (var i = 0; i < 6; i++)
            {
                var middle = (free + covered) / 2;
                (free, covered) = HasRoom(from + (way * middle), half) ? (middle, covered) : (free, middle);
            }
            return free;
        }
    }

    Vector2 Aside(Vector2 point, Vector2 half)
    {
        for (var far = Step; far < Furthest; far += Step)
            for (var turn = 0; turn < 16; turn++)
            {
                var (sin, cos) = MathF.SinCos(turn * MathF.PI / 8);
                var other = point + (new Vector2(cos, sin) * far);
                if (HasRoom(other, half))
                    return other;
            }
        return point;
    }

    void Take(RectNode rect)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        rect.GetCorners(corners);
        taken.Add((new(corners[0].X, corners[0].Y), new(corners[2].X, corners[2].Y), false));
    }
}
