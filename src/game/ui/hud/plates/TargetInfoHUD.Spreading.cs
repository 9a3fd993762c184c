using System.Numerics;

namespace Zelk;

/// <summary>Where a plate lies in the picture, and how far it has made way for others.</summary>
public sealed partial class TargetInfoHUD
{
    const float Gap = 0.06f;
    const float RiseSpeed = 8;
    const int ArrivalFrames = 2;

    /// <summary>One metre of the plate, as the camera sees it.</summary>
    [NonSerialized]
    float metre;

    [NonSerialized]
    float risen;

    /// <summary>So far it would hang below its point, over the head. It stands on it instead.</summary>
    [NonSerialized]
    float foot;

    /// <summary>How far it has come down to be read, as the camera sees it from a metre away.</summary>
    [NonSerialized]
    float lowered;

    /// <summary>Frames until it has found its place; it doesn't glide there.</summary>
    [NonSerialized]
    int arriving;

    /// <summary>Where it would lie alone, as the camera sees it from a metre away.</summary>
    internal (float Left, float Bottom, float Right, float Top) Place { get; private set; }

    internal void Measure(SceneObject eye)
    {
        var away = SceneObject.Position - eye.Position;
        var depth = Math.Max(Vector3.Dot(away, eye.Forward), 0.1f);
        metre = SceneObject.LocalScale.X / depth;
        foot = (_board.Rect.Size.Y * _board.SceneObject.LocalScale.Y) - _board.Rect.AnchoredPosition.Y;
        var corner = new Vector2(Vector3.Dot(away, eye.Right), Vector3.Dot(away, eye.Up)) / depth + ((_board.Rect.AnchoredPosition + new Vector2(0, foot)) * metre);
        var size = ((_board.Rect.Size * _board.SceneObject.LocalScale.X) + new Vector2(Gap)) * metre;
        Place = (corner.X - size.X, corner.Y - size.Y, corner.X, corner.Y);
    }

    /// <summary>Whom one sees one can read about too, though not below their feet.</summary>
    internal void ComeDown(Camera camera, HangingParts hanging)
    {
        lowered = 0;
        var feet = camera.WorldToViewport(_prevPos);
        if (feet.Z <= 0 || feet.X is < 0 or > 1 || feet.Y is < 0 or > 1)
            return;
        var (turned, scale) = (SceneObject.Rotation, SceneObject.LocalScale.X);
        var corner = _board.Rect.AnchoredPosition + new Vector2(0, foot);
        var size = _board.Rect.Size * _board.SceneObject.LocalScale.X;
        var (max, min) = (OnScreen(corner), OnScreen(corner - size));
        var down = hanging.HowFarDown(min, max);
        if (down <= 0 || max.Y <= min.Y || min.Y - down < feet.Y * Screen.Height)
            return;
        lowered = down * (Place.Top - Place.Bottom) / (max.Y - min.Y);
        Place = Place with { Bottom = Place.Bottom - lowered, Top = Place.Top - lowered };

        Vector2 OnScreen(Vector2 local)
        {
            var seen = camera.WorldToViewport(SceneObject.Position + Vector3.Transform(new Vector3(local * scale, 0), turned));
            return new Vector2(seen.X, seen.Y) * Screen.Size;
        }
    }

    internal void Rise(float distance)
    {
        distance -= lowered;
        var share = arriving-- > 0 ? 1 : Math.Min(RiseSpeed * Time.Delta, 1);
        risen += ((distance / metre) - risen) * share;
        _elements.SceneObject.LocalPosition = new Vector3(0, foot + risen, 0);
    }
}
