using System.Numerics;

namespace Zelk;

/// <summary>Where a plate lies in the picture, and how far it has made way for others.</summary>
public sealed partial class TargetInfoHUD
{
    const float GlideSpeed = 8;
    const float PresenceSpeed = 6;
    const int ArrivalFrames = 2;

    /// <summary>How high the middle of somebody is, in units.</summary>
    const float Breast = 2;

    /// <summary>Pixels around it that count as the plate: a bar is thin.</summary>
    const float Margin = 4;

    /// <summary>From its own place to the one where there is room, in the plate's measure.</summary>
    [NonSerialized]
    Vector2 moved;

    /// <summary>Frames until it has found its place; it doesn't glide there.</summary>
    [NonSerialized]
    int arriving;

    /// <summary>It can be read whole. Otherwise it fades.</summary>
    [NonSerialized]
    bool isSeen = true;

    [NonSerialized]
    float presence = 1;

    /// <summary>Where the bar was before the words around it came: whoever points there still means it.</summary>
    [NonSerialized]
    (Vector2 Middle, Vector2 Half) bar;

    /// <summary>The pointer is on it, or on its owner.</summary>
    internal bool IsHovered { get; set; }

    internal bool IsPointedOut => toEnlarge || IsHovered;

    /// <summary>How high in the picture its owner stands, in pixels.</summary>
    internal float Height { get; private set; }

    /// <summary>Where there is room for it, in pixels.</summary>
    internal (Vector2 Middle, Vector2 Half) Place { get; private set; }

    /// <summary>Looks for room near its owner, and takes it.</summary>
    internal void Settle(Camera camera, FreeArea free)
    {
        var (at, feet, breast) = (camera.WorldToScreen(SceneObject.Position), camera.WorldToScreen(_prevPos), camera.WorldToViewport(_prevPos + new Vector3(0, Breast, 0)));
        var (min, max) = Corners(camera);
        // It would hang below its point, over the head. It stands on it instead.
        var foot = (_board.Rect.Size.Y * _board.SceneObject.LocalScale.Y) - _board.Rect.AnchoredPosition.Y;
        var unit = SceneObject.LocalScale.X * Screen.Height / camera.HeightAt(MathF.Max(at.Z, camera.Near));
        var shift = _elements.SceneObject.LocalPosition;
        var (own, half) = (((min + max) / 2) - (new Vector2(shift.X, shift.Y - foot) * unit), (max - min) / 2);
        Height = feet.Y;
        // The stars beside it are not drawn either.
        if (IsBrief)
            own.X = at.X;
        isSeen = at.Z > camera.Near && (breast is { X: > 0 and < 1, Y: > 0 and < 1 } || free.HasRoom(own, half));
        if (!isSeen)
            return;
        Place = (free.Near(own, half, feet.Y), half);
        if (IsBrief)
            bar = Place;
        TakePlace(free, floats: true);
        moved += (((Place.Middle - own) / unit) - moved) * (arriving-- > 0 ? 1 : Math.Min(GlideSpeed * Time.Delta, 1));
        _elements.SceneObject.LocalPosition = new Vector3(moved.X, foot + moved.Y, 0);
    }

    internal void TakePlace(FreeArea free, bool floats)
    {
        if (isSeen)
            free.Take(Place.Middle, Place.Half, floats);
    }

    /// <summary>It is seen at a point of the screen.</summary>
    internal bool Covers(Camera camera, Vector2 point)
    {
        if (_elements.Alpha <= 0 || camera.WorldToScreen(SceneObject.Position).Z <= 0)
            return false;
        var (min, max) = Corners(camera);
        return IsIn(((min + max) / 2, (max - min) / 2)) || (IsHovered && IsIn(bar));

        bool IsIn((Vector2 Middle, Vector2 Half) part)
        {
            var off = Vector2.Abs(point - part.Middle) - part.Half;
            return MathF.Max(off.X, off.Y) <= Margin;
        }
    }

    /// <summary>It faces the camera, so two corners tell where it is.</summary>
    (Vector2 Min, Vector2 Max) Corners(Camera camera)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        Shown.GetCorners(corners);
        var (min, max) = (camera.WorldToScreen(corners[0]), camera.WorldToScreen(corners[2]));
        return (new(min.X, min.Y), new(max.X, max.Y));
    }
}
