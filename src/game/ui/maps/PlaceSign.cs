using System.Numerics;

namespace Zelk;

/// <summary>The name of a place, always of one size. A <see cref="PlaceSigns"/> above it finds room for it.</summary>
public sealed class PlaceSign : Component
{
    const float SmallerAway = 0.86f;

    /// <summary>From the plate's rim to the tip's middle, and what the tip needs around the plate, in units.</summary>
    const float TipReach = 6;
    const float TipRoom = 14;

    RectNode _plate = null!;
    SceneObject _tip = null!;

    /// <summary>The place that it names.</summary>
    [NonSerialized]
    Vector3 place;

    [NonSerialized]
    Canvas canvas = null!;

    /// <summary>Where the place is seen, in pixels; far outside of the picture when it lies behind the camera.</summary>
    internal Vector2 Seen { get; private set; }

    /// <summary>True when it is in the picture.</summary>
    internal bool Find(Camera camera, Vector3 ahead)
    {
        var seen = camera.WorldToScreen(place);
        if (seen.Z < 1)
        {
            // The line to it leaves the picture on the same side.
            var (near, far) = (camera.WorldToScreen(ahead).Z, seen.Z);
            seen = camera.WorldToScreen(Vector3.Lerp(ahead, place, (near - 1) / (near - far)));
        }
        Seen = new Vector2(seen.X, seen.Y);
        return seen.X > 0 && seen.Y > 0 && seen.X < Screen.Width && seen.Y < Screen.Height;
    }

    internal Vector2 HalfSize(float pixels, bool away) =>
        away ? ((_plate.Size / 2) + new Vector2(TipRoom)) * pixels * SmallerAway : _plate.Size / 2 * pixels;

    internal void Hide() => canvas.Enabled = false;

    /// <param name="pixels">To a unit.</param>
    /// <param name="away">It waits where there is room, and points to its place.</param>
    internal void Show(Camera camera, Vector2 at, float pixels, float distance, bool away)
    {
        canvas.Enabled = true;
        SceneObject.Place(camera.ScreenToWorld(new Vector3(at, distance)), camera.SceneObject.Rotation);
        SceneObject.LocalScale = new Vector3(camera.HeightAt(distance) / Screen.Height * pixels * (away ? SmallerAway : 1));
        _tip.SetActive(away);
        if (!away || Seen == at)
            return;
        var (way, half) = (Vector2.Normalize(Seen - at), _plate.Size / 2);
        var rim = MathF.Min(half.X / MathF.Max(MathF.Abs(way.X), 1e-4f), half.Y / MathF.Max(MathF.Abs(way.Y), 1e-4f));
        _tip.LocalPosition = new Vector3(way * (rim + TipReach), 0);
        _tip.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.Atan2(way.Y, way.X) + (MathF.PI / 2));
    }

    protected override void OnCreate()
    {
        (place, canvas) = (SceneObject.Position, Get<Canvas>()!);
        // Until somebody knows how large it has to be.
        Hide();
    }
}
