using System.Numerics;

namespace Zelk;

/// <summary>Where places of the world lie on a canvas, measured from its middle.</summary>
public static class HUDUtils
{
    /// <param name="viewportPosition">0 to 1 across the screen.</param>
    public static Vector3 ToHUDPosition(Canvas canvas, Vector3 viewportPosition)
    {
        var size = canvas.Size;
        return new Vector3((viewportPosition.X - 0.5f) * size.X, (viewportPosition.Y - 0.5f) * size.Y, 0);
    }

    /// <summary>Also what is behind the camera, mirrored.</summary>
    public static Vector2 WorldPointOnHUD(Canvas canvas, Vector3 worldPosition, Camera? camera = null)
    {
        camera = camera == null ? Camera.Main : camera;
        if (camera == null)
            return Vector2.Zero;
        var place = ToHUDPosition(canvas, camera.WorldToViewport(worldPosition));
        return new Vector2(place.X, place.Y);
    }

    /// <summary>Where the way from the middle of the screen to a point meets the border of a square around it.</summary>
    public static Vector3 ScreenPointEdgeClamp(Vector3 screenPos, float edgeBuffer)
    {
        var way = new Vector2(screenPos.X - 0.5f, screenPos.Y - 0.5f);
        var longest = MathF.Max(MathF.Abs(way.X), MathF.Abs(way.Y));
        if (longest == 0)
            return new Vector3(0.5f, 0.5f, 0);
        way *= (0.5f - edgeBuffer) / longest;
        return new Vector3(way.X + 0.5f, way.Y + 0.5f, 0);
    }

    /// <summary>The place at the edge of the screen from which something out of view lies outwards.</summary>
    public static Vector3 ReconstructWorldPointOnHUD(Canvas canvas, Vector3 worldPosition, Camera? camera = null)
    {
        camera = camera == null ? Camera.Main : camera;
        if (camera == null)
            return Vector3.Zero;
        if (camera.Orthographic)
            return new Vector3(WorldPointOnHUD(canvas, worldPosition, camera), 0);
        var (eye, forward) = (camera.SceneObject.Position, camera.SceneObject.Forward);
        var depth = Vector3.Dot(forward, worldPosition - eye);
        // What is behind moves in front of the camera, a little beyond its plane.
        if (depth <= 0)
            worldPosition -= forward * ((depth * 1.01f) - 0.001f);
        return ToHUDPosition(canvas, ScreenPointEdgeClamp(camera.WorldToViewport(worldPosition), 0));
    }
}
