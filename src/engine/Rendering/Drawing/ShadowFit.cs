using System.Numerics;

namespace Zelk.Engine.Drawing;

/// <summary>
/// The part of the world that a shadow map covers. It stays as it is until the view leaves it, and then moves in
/// whole texels, so that edges stand still and the map is rarely drawn anew.
/// </summary>
readonly record struct ShadowFit(Vector3 Direction, Vector3 Center, float Reach, float Depth, int Size)
{
    /// <summary>How far the view may wander before the map follows.</summary>
    const float Margin = 3;

    /// <summary>The sun is taken to stand still for this many degrees.</summary>
    const float SunStep = 0.4f;

    public float Width => Reach * 2;

    public Matrix4x4 ToClip => Turn(Direction) * Matrix4x4.CreateTranslation(-Center) * Matrix4x4.CreateScale(1 / Reach, 1 / Reach, 1 / Depth);

    public Matrix4x4 ToMap => ToClip * Matrix4x4.CreateScale(0.5f) * Matrix4x4.CreateTranslation(0.5f, 0.5f, 0.5f);

    public static ShadowFit Of(Camera camera, Stage stage, Vector3 sun, int size, in ShadowFit last)
    {
        sun = Maths.Normalize(sun);
        var direction = last.Size > 0 && Maths.Angle(sun, last.Direction) < SunStep ? last.Direction : sun;
        var seen = Seen(camera, stage, Turn(direction));
        var half = MathF.Max(seen.Size.X, seen.Size.Y) / 2;
        if (last.Size == size && last.Direction == direction && last.Covers(seen) && half > last.Reach - (Margin * 3))
            return last;
        var reach = MathF.Ceiling(half) + Margin;
        var texel = reach * 2 / size;
        var center = seen.Center;
        return new ShadowFit(
            direction,
            new Vector3(MathF.Round(center.X / texel) * texel, MathF.Round(center.Y / texel) * texel, MathF.Round(center.Z)),
            reach,
            MathF.Ceiling(seen.Size.Z / 2) + (Margin * 2),
            size);
    }

    bool Covers(in Bounds seen) =>
        MathF.Abs(seen.Center.X - Center.X) + (seen.Size.X / 2) < Reach
        && MathF.Abs(seen.Center.Y - Center.Y) + (seen.Size.Y / 2) < Reach
        && MathF.Abs(seen.Center.Z - Center.Z) + (seen.Size.Z / 2) < Depth;

    static Matrix4x4 Turn(Vector3 direction) => Matrix4x4.Transpose(Matrix4x4.CreateFromQuaternion(Rotations.Look(direction)));

    /// <summary>The seen part of the world between its lowest and its highest thing, as the sun sees it.</summary>
    static Bounds Seen(Camera camera, Stage stage, in Matrix4x4 turn)
    {
        var frustum = camera.Frustum;
        var (low, high) = (float.MaxValue, float.MinValue);
        foreach (var renderer in stage.Renderers)
            if (renderer.Shape is not null && frustum.Meets(renderer.SeenBounds) && !LiesOnOthers(renderer))
                (low, high) = (MathF.Min(low, renderer.SeenBounds.Min.Y), MathF.Max(high, renderer.SeenBounds.Max.Y));
        if (low > high)
            (low, high) = (0, 1);
        // People and smoke must not move the limits all the time.
        (low, high) = (MathF.Floor(low / 2) * 2, MathF.Ceiling(high / 4) * 4);
        var seen = Bounds.Nothing;
        for (var corner = 0; corner < 4; corner++)
        {
            var ray = camera.ViewportToRay(new Vector2(corner & 1, corner >> 1));
            seen = seen.With(Vector3.Transform(Hit(ray, low), turn)).With(Vector3.Transform(Hit(ray, high), turn));
        }
        return seen;
    }

    /// <summary>A page over the whole view is as large as the camera sees far, but shadows only fall on what it covers.</summary>
    static bool LiesOnOthers(Renderer renderer) => renderer.Material is { IsDestroyed: false } material && MaterialTwin.Of(material).IgnoresDepth;

    static Vector3 Hit(Ray ray, float height)
    {
        // Toward the horizon the map ends; a camera high above sees further down.
        var farthest = MathF.Max(90, (ray.Origin.Y - height) * 2.5f);
        var distance = MathF.Abs(ray.Direction.Y) < 1e-4f ? farthest : (height - ray.Origin.Y) / ray.Direction.Y;
        return ray.At(distance > 0 && distance < farthest ? distance : distance <= 0 && ray.Direction.Y < 0 ? 0 : farthest);
    }
}
